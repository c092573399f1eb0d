import { useInitialA11yFocus } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import {
  Body1,
  CloseButton,
  Color,
  colorWithOpacity,
  DimmingTouchable,
  type DimmingTouchableProps,
} from 'lumtor-store-design-system';
import type { ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppIcon } from '../assets';
import { hitSlopOf } from '../components/layout';

export interface CameraTexts {
  helperText: string;
  takePictureButtonAccessibilityHint: string;
  takePictureButtonAccessibilityLabel: string;
}

/** Dimmed behind, so that it shows on a bright picture. */
export const CameraCloseButton = ({ onPress }: { onPress: () => void }) => (
  <CloseButton onPress={onPress} style={styles.close} tintColor={Color.White} />
);

/** Disabled without a handler. */
const ControlButton = ({ onPress, ...props }: DimmingTouchableProps) => (
  <View style={!onPress && styles.disabled}>
    <DimmingTouchable {...props} disabled={!onPress} hitSlop={hitSlopOf(8)} onPress={onPress} />
  </View>
);

interface Props extends CameraTexts {
  onFlipCamera?: () => void;
  onOpenGallery: () => void;
  onTakePicture?: () => void;
}

export const CameraControls = ({
  helperText,
  onFlipCamera,
  onOpenGallery,
  onTakePicture,
  takePictureButtonAccessibilityHint,
  takePictureButtonAccessibilityLabel,
}: Props) => {
  const { l10n } = useLocalization();
  const shutter = useInitialA11yFocus<ComponentRef<typeof View>>();
  return (
    <View style={styles.controls}>
      <View style={styles.helper}>
        <Body1 style={styles.helperText}>{helperText}</Body1>
      </View>
      <View style={styles.buttons}>
        <ControlButton
          accessibilityHint={l10n('CustomCamera.GalleryButton.ACCESSIBILITY.HINT')}
          accessibilityLabel={l10n('CustomCamera.GalleryButton.ACCESSIBILITY.LABEL')}
          onPress={onOpenGallery}
          style={styles.sideButton}
          testID="CustomCamera.GalleryButton"
        >
          <AppIcon iconKey="gallery" style={styles.icon} />
        </ControlButton>
        <View collapsable={false} ref={shutter}>
          <ControlButton
            accessibilityHint={takePictureButtonAccessibilityHint}
            accessibilityLabel={takePictureButtonAccessibilityLabel}
            onPress={onTakePicture}
            style={styles.shutter}
            testID="CustomCamera.TakePictureButton"
          >
            <View style={styles.shutterDisc} />
          </ControlButton>
        </View>
        <ControlButton
          accessibilityHint={l10n('CustomCamera.FlipCameraButton.ACCESSIBILITY.HINT')}
          accessibilityLabel={l10n('CustomCamera.FlipCameraButton.ACCESSIBILITY.LABEL')}
          onPress={onFlipCamera}
          style={styles.sideButton}
          testID="CustomCamera.FlipCameraButton"
        >
          <AppIcon iconKey="flipCamera" style={styles.icon} />
        </ControlButton>
      </View>
    </View>
  );
};

const centered = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  buttons: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-evenly' },
  close: { backgroundColor: colorWithOpacity(Color.Black, 0.45), borderRadius: 16, marginTop: 8 },
  controls: { gap: 24 },
  disabled: { opacity: 0.4 },
  helper: {
    alignSelf: 'center',
    backgroundColor: Color.White,
    borderRadius: 8,
    marginHorizontal: 16,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  helperText: { textAlign: 'center' },
  icon: { height: 32, tintColor: Color.Grey5, width: 32 },
  shutter: {
    ...centered,
    borderColor: Color.White,
    borderRadius: 32,
    borderWidth: 4,
    boxShadow: `0 2px 6px ${colorWithOpacity(Color.Black, 0.3)}`,
    height: 64,
    width: 64,
  },
  shutterDisc: { backgroundColor: Color.White, borderRadius: 24, height: 48, width: 48 },
  sideButton: { ...centered, backgroundColor: Color.White, borderRadius: 6, height: 40, width: 40 },
});
