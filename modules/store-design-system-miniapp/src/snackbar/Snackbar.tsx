/*
 * Draws a message bar that fades in, dismisses itself after a time and opens a page when pressed.
 * `useAutoDismiss` decides both whether the bar is in the tree and how opaque it is, so the bar
 * stays mounted until its fade-out has ended. A press does not navigate here: it sends the host an
 * event with the page's id and parameters.
 */
import {
  AccessibilitySettingsProvider,
  attemptAction,
  Color,
  Headline2,
  Icon,
  RootView,
  Theme,
  Touchable,
} from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { LumtorDesignSystemApi } from '../LumtorDesignSystemApi';
import { useAutoDismiss } from './useAutoDismiss';

interface SnackbarProps {
  /**
   * Goes to the host with a press. It can be missing at runtime, and then the bar still shows but
   * the event is refused.
   */
  viewId: string;
  message: string;
  /**
   * Counts as false when left out, so nothing is drawn.
   */
  isVisible?: boolean;
  /** A new value restarts the dismiss timer. */
  timestamp?: unknown;
  /** The page that a press opens. */
  pageId: string;
  pageParams?: Record<string, unknown>;
  /**
   * In milliseconds, without the fade-out: the default of 2500 takes the bar away after about
   * 2800.
   */
  dismissTimeout?: number;
}

export const Snackbar = ({
  dismissTimeout = 2500,
  isVisible = false,
  message,
  pageId,
  pageParams,
  timestamp,
  viewId,
}: SnackbarProps) => {
  const { animatedStyle, isShown } = useAutoDismiss({ dismissTimeout, isVisible, timestamp });
  // Must stay below the hook, which has to run while the bar is hidden too, or it could not bring
  // the bar back.
  if (!isShown) return null;

  // The emit throws when an id is missing, and `attemptAction` keeps that error from escaping the
  // press handler.
  const openPage = () =>
    attemptAction(() =>
      LumtorDesignSystemApi.events().emitOpenLumtorPage(viewId, pageId, { params: pageParams }),
    );

  return (
    <AccessibilitySettingsProvider>
      <Theme>
        <RootView style={styles.bar}>
          <Animated.View style={animatedStyle}>
            <Touchable
              activeOpacity={1}
              backgroundColor={Color.Grey5}
              borderRadius={4}
              onPress={openPage}
              testID="Snackbar.Content"
            >
              <View style={styles.content}>
                <Headline2 style={styles.message} testID="Snackbar.Content.Text">
                  {message}
                </Headline2>
                <Icon iconKey="rightChevron" style={styles.chevron} />
              </View>
            </Touchable>
          </Animated.View>
        </RootView>
      </Theme>
    </AccessibilitySettingsProvider>
  );
};

const styles = StyleSheet.create({
  bar: { width: '100%' },
  chevron: { height: 12, marginLeft: 8, tintColor: Color.White, width: 12 },
  content: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'center',
    minHeight: 40,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  message: { color: Color.White, flexShrink: 1, textAlign: 'center' },
});
