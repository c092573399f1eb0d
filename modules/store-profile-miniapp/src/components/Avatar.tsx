import { useLocalization } from 'lumtor-store-core';
import {
  ActivityIndicator,
  Caption1,
  Color,
  colorWithOpacity,
  DimmingTouchable,
  Image,
  imageSource,
  Pressable,
} from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../assets';
import type { AvatarSource } from '../shared/sharedSelectors';

const DEFAULT_SIZE = 104;

interface AvatarProps {
  /** The edit badge fits only the default size. A smaller circle has no room for the caption. */
  size?: number;
  /** Without one, the circle invites the customer to upload a photo. */
  source?: AvatarSource;
  accessibilityHint?: string;
  accessibilityLabel?: string;
  disabled?: boolean;
  isLoading?: boolean;
  showEditOption?: boolean;
  testID?: string;
  /** Without it the avatar is a plain picture, so that it can sit inside another button. */
  onPress?: () => void;
}

const toImageSource = ({ data, type }: AvatarSource, size: number) =>
  type === 'local'
    ? data
    : imageSource({ source: data, width: size, height: size, aspectRatio: 1 });

export const Avatar = ({
  disabled = false,
  isLoading = false,
  onPress,
  showEditOption = false,
  size = DEFAULT_SIZE,
  source,
  ...buttonProps
}: AvatarProps) => {
  const { l10n } = useLocalization();
  const circle = [styles.circle, { borderRadius: size / 2, height: size, width: size }];
  const content = (
    <>
      {source ? (
        <Image imageConfiguration={{ source: toImageSource(source, size) }} style={styles.image} />
      ) : (
        <>
          <Icon iconKey="image" style={styles.icon} />
          {size >= DEFAULT_SIZE && (
            <Caption1 numberOfLines={2} style={styles.invitation}>
              {l10n('Profile.ProfilePicture.Avatar.Title.COPY')}
            </Caption1>
          )}
        </>
      )}
      {isLoading && (
        <View style={[StyleSheet.absoluteFill, styles.loading]}>
          <ActivityIndicator color={Color.White} />
        </View>
      )}
    </>
  );

  return (
    <View style={{ width: size }} testID="Profile.ProfilePicture.Avatar">
      {onPress ? (
        <DimmingTouchable
          {...buttonProps}
          disabled={disabled}
          onPress={() => onPress()}
          style={circle}
        >
          {content}
        </DimmingTouchable>
      ) : (
        <View aria-label={buttonProps.accessibilityLabel} role="img" style={circle}>
          {content}
        </View>
      )}
      {source && showEditOption && (
        // The circle is the same button for screen readers and the keyboard.
        <Pressable
          aria-hidden
          disabled={disabled}
          onPress={() => onPress?.()}
          style={styles.badge}
          tabIndex={-1}
          testID="Profile.ProfilePicture.Avatar.EditBadge"
        >
          <Icon iconKey="pencil" style={styles.pencil} />
        </Pressable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    backgroundColor: Color.Green1,
    borderColor: Color.White,
    borderRadius: 14,
    borderWidth: 2,
    height: 28,
    justifyContent: 'center',
    left: 78,
    position: 'absolute',
    top: 78,
    width: 28,
  },
  circle: {
    alignItems: 'center',
    backgroundColor: Color.Grey1,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  icon: { height: 24, tintColor: Color.Grey4, width: 24 },
  image: { height: '100%', width: '100%' },
  invitation: { color: Color.Grey4, marginTop: 6, maxWidth: '70%', textAlign: 'center' },
  loading: {
    backgroundColor: colorWithOpacity(Color.Black, 0.5),
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  pencil: { height: 14, tintColor: Color.White, width: 14 },
});
