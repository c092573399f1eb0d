import { pressOnSpace } from './pressOnSpace';

/** What takes the keyboard's focus has to say what it is. */
export const radioSpeech = (status: string, press: () => void): object => ({
  accessibilityRole: 'radio',
  accessibilityState: { busy: status === 'loading', checked: status === 'checked' },
  ...pressOnSpace(press),
});
