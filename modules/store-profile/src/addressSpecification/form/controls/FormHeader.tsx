import { useLocalization } from 'lumtor-store-core';
import { BackButton, Color, Header4 } from 'lumtor-store-design-system';
import { StyleSheet, View } from 'react-native';
import { FORM_HEADER_SIZE } from '../../model/constants';

const hitSlop = { bottom: 12, left: 12, right: 12, top: 12 };

export const FormHeader = ({ onGoBack }: { onGoBack?: () => void }) => {
  const { l10n } = useLocalization();
  return (
    <View style={styles.header}>
      {onGoBack && <BackButton hitSlop={hitSlop} onPress={() => onGoBack()} style={styles.back} />}
      <Header4 accessibilityRole="header" style={styles.title}>
        {l10n('AddressSpecificationForm.Header.Title.COPY')}
      </Header4>
    </View>
  );
};

const styles = StyleSheet.create({
  back: { height: FORM_HEADER_SIZE, marginBottom: 0, marginLeft: 0, width: FORM_HEADER_SIZE },
  header: {
    alignItems: 'center',
    flexDirection: 'row',
    marginBottom: 16,
    minHeight: FORM_HEADER_SIZE,
  },
  title: { color: Color.Grey5, flexShrink: 1, marginLeft: 12 },
});
