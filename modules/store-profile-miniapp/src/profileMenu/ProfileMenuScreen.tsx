import { useIsFocused } from '@react-navigation/native';
import {
  type AnyAsyncState,
  isError,
  isIdle,
  isLoading,
  useAppStateStatus,
  useInitialA11yFocus,
  useOnChange,
} from 'lumtor-store-app-kit';
import {
  type Address,
  AddressFormatter,
  isFeatureEnabled,
  useLocalization,
  type ZMLRoot,
} from 'lumtor-store-core';
import {
  Body1,
  Color,
  DimmingTouchable,
  FullScreenLoading,
  Header2,
  Icon,
  Pressable,
  ScreenContentContainer,
  ZML,
  ZMLSizeFlexibility,
} from 'lumtor-store-design-system';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Avatar } from '../components/Avatar';
import type { AvatarSource } from '../shared/sharedSelectors';
import {
  accessibilityHintForMenuItem,
  availableProfileMenuItems,
  type ProfileMenuItem,
  testAutomationIdForMenuItem,
  textForMenuItem,
} from './menuItems';
import type { MGM, ProfileMenuHighlight } from './ProfileMenuRepositoryImpl';

interface MenuProps {
  activeHighlights: ProfileMenuHighlight[];
  address?: Address;
  avatarSource?: AvatarSource;
  featureFlags: readonly { name: string }[];
  isHeaderShown: boolean;
  mgm?: MGM | null;
  name?: string;
  userHasDeliveries: boolean;
  onHeaderPress: () => void;
  onHighlightOpened: (highlight: ProfileMenuHighlight) => void;
  onPressItem: (item: ProfileMenuItem) => void;
}

interface ProfileMenuScreenProps extends MenuProps {
  isUserOutdated: boolean;
  screenState: AnyAsyncState;
  onComponentDidMount: () => void;
  retrieveUser: () => void;
}

/**
 * A failed load shows no error: the menu then holds the entries that need no data, and loads again
 * when the customer comes back to it.
 */
export const ProfileMenuScreen = ({
  isUserOutdated,
  onComponentDidMount,
  retrieveUser,
  screenState,
  ...props
}: ProfileMenuScreenProps) => {
  useEffect(() => {
    onComponentDidMount();
  }, [onComponentDidMount]);

  const isFocused = useIsFocused();
  const isActive = useAppStateStatus() === 'active';
  useOnChange(isFocused && isActive, (isVisible) => {
    if (!isVisible) return;
    if (isError(screenState)) onComponentDidMount();
    else if (isUserOutdated) retrieveUser();
  });

  return (
    <SafeAreaView edges={props.isHeaderShown ? [] : ['top']} style={styles.screen}>
      {isIdle(screenState) || isLoading(screenState) ? <FullScreenLoading /> : <Menu {...props} />}
    </SafeAreaView>
  );
};

const Menu = ({
  activeHighlights,
  address,
  avatarSource,
  featureFlags,
  isHeaderShown,
  mgm,
  name,
  onHeaderPress,
  onHighlightOpened,
  onPressItem,
  userHasDeliveries,
}: MenuProps) => {
  const { l10n } = useLocalization();
  const header = useInitialA11yFocus<View>();

  const [title, addressLine] =
    name && address
      ? [name, AddressFormatter.getInstance().format(address)]
      : [l10n('UserMenu.Overview.ProfileButton.Title.COPY')];

  const items = availableProfileMenuItems({
    mgm,
    isAccountSwitchingFeatureFlagActive: isFeatureEnabled(featureFlags, 'ACCOUNT_SWITCHING'),
    isLoyaltyControlFeatureFlagActive: isFeatureEnabled(featureFlags, 'LOYALTY_CONTROL'),
    isLoyaltyFeatureFlagActive: isFeatureEnabled(featureFlags, 'LOYALTY_ENABLER'),
    isParcelsFeatureFlagActive: isFeatureEnabled(featureFlags, 'PARCELS'),
    isWalletFeatureFlagActive:
      userHasDeliveries && isFeatureEnabled(featureFlags, 'PAYMENTS_WALLET'),
  });

  const renderRow = (item: ProfileMenuItem) => {
    const highlight = activeHighlights.find(({ featureName }) => featureName === item.type);
    return (
      <ItemRow
        accessibilityHint={l10n(accessibilityHintForMenuItem(item))}
        key={item.type}
        onPress={() => {
          if (highlight) onHighlightOpened(highlight);
          onPressItem(item);
        }}
        testID={testAutomationIdForMenuItem(item)}
        text={l10n(textForMenuItem(item))}
        zml={highlight?.zml}
      />
    );
  };

  return (
    <ScreenContentContainer
      mainContent={
        <>
          <Pressable
            accessibilityHint={l10n('UserMenu.Overview.ProfileButton.Title.ACCESSIBILITY.HINT')}
            accessibilityRole="button"
            onPress={() => onHeaderPress()}
            ref={header}
            style={({ pressed }) => [
              styles.header,
              { opacity: pressed ? 0.6 : 1, paddingTop: isHeaderShown ? 16 : 32 },
            ]}
            testID="UserMenu.Overview.ProfilePhotoButton"
          >
            <Avatar
              accessibilityLabel={l10n('UserMenu.Overview.ProfilePhotoButton.ACCESSIBILITY.LABEL')}
              size={80}
              source={avatarSource}
            />
            <UserInfo address={addressLine} title={title} />
          </Pressable>
          {items.map(renderRow)}
        </>
      }
      paddingHorizontal={16}
    />
  );
};

const UserInfo = ({ address, title }: { address?: string; title: string }) => (
  <View style={styles.userInfo}>
    <View style={styles.userTexts}>
      <Header2 numberOfLines={2}>{title}</Header2>
      {!!address && (
        <Body1 numberOfLines={1} style={styles.address}>
          {address}
        </Body1>
      )}
    </View>
    <Icon iconKey="rightChevron" style={styles.chevron} />
  </View>
);

interface ItemRowProps {
  text: string;
  accessibilityHint: string;
  testID: string;
  /** The server's highlight. */
  zml?: ZMLRoot;
  onPress: () => void;
}

const ItemRow = ({ accessibilityHint, onPress, testID, text, zml }: ItemRowProps) => (
  <DimmingTouchable
    accessibilityHint={accessibilityHint}
    onPress={onPress}
    style={styles.row}
    testID={testID}
  >
    <Body1 style={styles.rowTitle}>{text}</Body1>
    {zml && <ZML sizeFlexibility={ZMLSizeFlexibility.WidthAndHeight} zml={zml} />}
  </DimmingTouchable>
);

const styles = StyleSheet.create({
  address: { color: Color.Grey3 },
  chevron: { height: 20, tintColor: Color.Grey3, width: 20 },
  header: { gap: 16, paddingBottom: 16 },
  row: {
    alignItems: 'center',
    borderTopColor: Color.Grey1,
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: 12,
    height: 64,
    justifyContent: 'space-between',
  },
  rowTitle: { flexShrink: 1 },
  screen: { backgroundColor: Color.White, flex: 1 },
  userInfo: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  userTexts: { flex: 1, gap: 4 },
});
