import { useLocalization } from 'lumtor-store-core';
import {
  Body2,
  Color,
  DimmingTouchable,
  Header2,
  Image,
  imageSource,
} from 'lumtor-store-design-system';
import { FlatList, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Icon } from '../assets';
import { Avatar } from '../components/Avatar';
import type { StandardAvatar } from '../profileMenu/ProfileMenuRepositoryImpl';
import type { AvatarSource } from '../shared/sharedSelectors';

const COLUMNS = 3;

interface AvatarListProps {
  avatars: StandardAvatar[];
  /** The customer's own photo. */
  avatarSource?: AvatarSource;
  isUploading: boolean;
  selectedImageUrl?: string;
  onAvatarPress: () => void;
  onStandardAvatarPress: (avatar: StandardAvatar) => void;
}

export const AvatarList = ({
  avatarSource,
  avatars,
  isUploading,
  onAvatarPress,
  onStandardAvatarPress,
  selectedImageUrl,
}: AvatarListProps) => {
  const { l10n } = useLocalization();
  // Empty cells keep the last row in its columns.
  const cellCount = Math.ceil(avatars.length / COLUMNS) * COLUMNS;
  const cells = Array.from({ length: cellCount }, (_, index) => avatars[index]);

  return (
    <SafeAreaView edges={['bottom']} style={styles.screen}>
      <FlatList
        columnWrapperStyle={styles.row}
        data={cells}
        keyExtractor={(avatar, index) => avatar?.imageId ?? `empty-${index}`}
        ListHeaderComponent={
          <View style={styles.header}>
            <Header2 accessibilityRole="header" style={styles.title}>
              {l10n('Profile.ProfilePicture.Header.Title.COPY')}
            </Header2>
            <Avatar
              accessibilityHint={l10n('Profile.ProfilePicture.Avatar.Title.ACCESSIBILITY.HINT')}
              accessibilityLabel={l10n('Profile.ProfilePicture.Avatar.Title.COPY')}
              isLoading={isUploading}
              onPress={onAvatarPress}
              source={avatarSource}
              testID="Profile.ProfilePicture.OwnPhotoButton"
            />
            <View style={styles.separator} />
            <Body2 style={styles.listTitle}>
              {l10n('Profile.ProfilePicture.AvatarListHeader.Title.COPY')}
            </Body2>
          </View>
        }
        numColumns={COLUMNS}
        renderItem={({ item: avatar }) => (
          <View style={styles.cell}>
            {avatar && (
              <AvatarView
                avatar={avatar}
                onPress={() => onStandardAvatarPress(avatar)}
                selected={avatar.imageUrl === selectedImageUrl}
              />
            )}
          </View>
        )}
        showsVerticalScrollIndicator={false}
      />
    </SafeAreaView>
  );
};

interface AvatarViewProps {
  avatar: StandardAvatar;
  selected: boolean;
  onPress: () => void;
}

const AvatarView = ({ avatar, onPress, selected }: AvatarViewProps) => {
  const { l10n } = useLocalization();
  const source = imageSource({ source: { url: avatar.imageUrl }, width: 76, height: 76 });
  return (
    <DimmingTouchable
      accessibilityHint={l10n('Profile.ProfilePicture.CustomAvatar.ACCESSIBILITY.HINT')}
      accessibilityLabel={l10n('Profile.ProfilePicture.CustomAvatar.ACCESSIBILITY.LABEL')}
      accessibilityState={{ selected }}
      onPress={onPress}
      style={styles.avatar}
      testID="Profile.ProfilePicture.CustomAvatar"
    >
      <Image imageConfiguration={{ resizeMode: 'contain', source }} style={styles.image} />
      {selected && (
        <>
          <View style={[StyleSheet.absoluteFill, styles.ring]} />
          <View style={styles.badge} testID="Profile.ProfilePicture.CustomAvatar.Checkmark">
            <Icon iconKey="checkmark" style={styles.checkmark} />
          </View>
        </>
      )}
    </DimmingTouchable>
  );
};

const centered = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  avatar: { ...centered, backgroundColor: Color.Grey1, borderRadius: 40, height: 80, width: 80 },
  badge: {
    ...centered,
    backgroundColor: Color.Green1,
    borderRadius: 12,
    height: 24,
    left: 56,
    position: 'absolute',
    top: 56,
    width: 24,
  },
  cell: { height: 80, margin: 12, width: 80 },
  checkmark: { height: 16, tintColor: Color.White, width: 16 },
  header: { alignItems: 'center' },
  image: { borderRadius: 38, height: 76, overflow: 'hidden', width: 76 },
  listTitle: { color: Color.Grey3, marginBottom: 20, marginTop: 16, textAlign: 'center' },
  ring: { borderColor: Color.Green1, borderRadius: 40, borderWidth: 3 },
  row: { justifyContent: 'center' },
  screen: { flex: 1 },
  separator: { alignSelf: 'stretch', backgroundColor: Color.Grey1, height: 1, marginTop: 24 },
  title: { color: Color.Grey5, marginBottom: 16 },
});
