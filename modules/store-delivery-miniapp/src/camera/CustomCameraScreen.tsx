import { useInitialA11yFocus } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import {
  ActivityIndicator,
  Color,
  colorWithOpacity,
  Image,
  TextButton,
} from 'lumtor-store-design-system';
import { type ComponentRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { CameraCloseButton, type CameraTexts } from './CameraControls';
import { CustomCamera } from './CustomCamera';

interface PreviewProps {
  /** Replaces the Next button by a spinner. */
  isLoading: boolean;
  nextButtonText: string;
  onDismiss: () => void;
  onNext: (uri: string) => void;
}

const Preview = ({
  isLoading,
  nextButtonText,
  onDismiss,
  onNext,
  uri,
}: PreviewProps & { uri: string }) => {
  const { l10n } = useLocalization();
  const nextBar = useInitialA11yFocus<ComponentRef<typeof View>>();
  return (
    <View style={styles.fill}>
      <Image
        imageConfiguration={{ resizeMode: 'contain', source: { uri } }}
        style={StyleSheet.absoluteFill}
      />
      <CameraCloseButton onPress={onDismiss} />
      <View collapsable={false} ref={nextBar} style={styles.nextBar}>
        {isLoading ? (
          <ActivityIndicator color={Color.White} />
        ) : (
          <TextButton
            accessibilityHint={l10n('CustomCamera.NextButton.Title.ACCESSIBILITY.HINT')}
            accessibilityLabel={l10n('CustomCamera.NextButton.Title.COPY')}
            color={Color.White}
            onPress={() => onNext(uri)}
            testID="CustomCamera.NextButton"
            title={nextButtonText}
          />
        )}
      </View>
    </View>
  );
};

/** The camera, and then a preview of its picture. There is no way back to the camera. */
export const CustomCameraScreen = ({
  isLoading,
  nextButtonText,
  onDismiss,
  onNext,
  ...texts
}: CameraTexts & PreviewProps) => {
  const [uri, setUri] = useState<string>();
  return (
    <SafeAreaView style={styles.screen}>
      {uri === undefined ? (
        <CustomCamera {...texts} onDismiss={onDismiss} onPictureTaken={setUri} />
      ) : (
        <Preview
          isLoading={isLoading}
          nextButtonText={nextButtonText}
          onDismiss={onDismiss}
          onNext={onNext}
          uri={uri}
        />
      )}
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1, justifyContent: 'space-between' },
  nextBar: {
    alignItems: 'flex-end',
    backgroundColor: colorWithOpacity(Color.Black, 0.6),
    height: 52,
    justifyContent: 'center',
    paddingHorizontal: 24,
  },
  screen: { backgroundColor: Color.Black, flex: 1 },
});
