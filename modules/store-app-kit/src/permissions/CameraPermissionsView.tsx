/*
 * Shows a centred message and one button, both with translated texts. It neither checks nor
 * requests a permission itself: the press goes straight to `onPermissionsPress`, so the caller
 * decides what happens next.
 */
import { useLocalization } from 'lumtor-store-core';
import { Body2, Caption1, Color, DimmingTouchable } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';

/** Fills the place of a camera that is missing or not permitted. */
export const CameraPermissionsView = ({ onPermissionsPress }: { onPermissionsPress(): void }) => {
  const { l10n } = useLocalization();
  // The hit slop adds 8 above and below the button to its own 8 of vertical padding, so a near
  // miss still counts as a press.
  return (
    <View style={styles.container}>
      <Body2 style={styles.title}>
        {l10n('ParcelReturn.ParcelCamera.CameraPermission.Title.COPY')}
      </Body2>
      <DimmingTouchable
        hitSlop={{ bottom: 8, top: 8 }}
        onPress={onPermissionsPress}
        style={styles.button}
      >
        <Caption1>{l10n('ParcelReturn.ParcelCamera.Button.Title.COPY')}</Caption1>
      </DimmingTouchable>
    </View>
  );
};

const styles = StyleSheet.create({
  container: {
    alignItems: 'center',
    backgroundColor: Color.Grey5,
    flex: 1,
    gap: 16,
    justifyContent: 'center',
  },
  title: { color: Color.White, textAlign: 'center', width: 220 },
  button: {
    backgroundColor: Color.White,
    borderRadius: 4,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
});
