import { useCloseButton } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import type { FullScreenComponentProviderImpl } from 'lumtor-store-design-system';
import { PhoneNumberForm } from 'lumtor-store-profile';
import { withSafeArea } from '../components/withSafeArea';

interface Props {
  fullScreenComponentProvider: FullScreenComponentProviderImpl;
  onBack: () => void;
  onSubmit: (phoneNumber: string) => void;
}

export const ResetPhoneNumberScreen = withSafeArea(({ onBack, ...form }: Props) => {
  const { l10n } = useLocalization();
  useCloseButton(onBack);
  return (
    <PhoneNumberForm
      {...form}
      subtitle={l10n('Entry.ResetPhoneNumber.Header.Subtitle.COPY')}
      title={l10n('Entry.ResetPhoneNumber.Header.Title.COPY')}
    />
  );
});
