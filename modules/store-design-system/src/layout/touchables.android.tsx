import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';
import * as gestureSystem from 'react-native-gesture-handler';

/** Those of the gesture system hand on all that speaks to the screen reader but this one. */
const hideable =
  <Props extends { extraButtonProps?: object }>(Touchable: ComponentType<Props>) =>
  (props: Props & Pick<ViewProps, 'importantForAccessibility'>) => {
    const { importantForAccessibility } = props;
    return <Touchable {...props} extraButtonProps={{ importantForAccessibility }} />;
  };

// Within bottom sheets, Android's own touchables miss presses.
export const TouchableHighlight = hideable(gestureSystem.TouchableHighlight);
export const TouchableOpacity = hideable(gestureSystem.TouchableOpacity);
