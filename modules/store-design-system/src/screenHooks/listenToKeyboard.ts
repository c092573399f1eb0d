import { Keyboard, Platform } from 'react-native';

interface KeyboardListener {
  onShow: (height: number) => void;
  onHide: () => void;
}

/** iOS tells beforehand, so that views move along with the keyboard. Gives back what stops it. */
export const listenToKeyboard = ({ onShow, onHide }: KeyboardListener): (() => void) => {
  const moment = Platform.OS === 'ios' ? 'Will' : 'Did';
  const subscriptions = [
    Keyboard.addListener(`keyboard${moment}Show`, (event) => onShow(event.endCoordinates.height)),
    Keyboard.addListener(`keyboard${moment}Hide`, onHide),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
};
