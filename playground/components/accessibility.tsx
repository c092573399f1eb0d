/*
 * Prints the current accessibility settings as JSON and triggers a spoken announcement on a press,
 * so that both can be tried by hand.
 */
import {
  accessibilityAnnouncement,
  Body2,
  Subtitle1,
  Touchable,
  useAccessibilitySettings,
} from 'lumtor-store-design-system';
import { State } from './State';

export default () => (
  <>
    <State name="Settings">
      <Body2>{JSON.stringify(useAccessibilitySettings())}</Body2>
    </State>
    <State name="Announcement">
      <Touchable onPress={() => accessibilityAnnouncement('2 im Warenkorb')}>
        <Subtitle1>{'Ansagen'}</Subtitle1>
      </Touchable>
    </State>
  </>
);
