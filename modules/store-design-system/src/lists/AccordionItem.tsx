/*
 * Draws one accordion row from its props alone: a pressable header, a collapsible body and then
 * the separator. It keeps no state, so a press only calls `onHeaderPress`, and the row changes
 * once the parent passes another `isExpanded`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../layout';
import { Collapsible } from './Collapsible';

export interface AccordionItemProps {
  header: ReactNode;
  body: ReactNode;
  isExpanded: boolean;
  onHeaderPress: () => void;
  iconExpanded?: ReactNode;
  iconCollapsed?: ReactNode;
  /** Counted from the left edge. Without it the icon stands at the header's end. */
  iconLeftPosition?: number;
  separator?: ReactNode;
  testID?: string;
}

export const AccordionItem = (props: AccordionItemProps) => {
  const { iconLeftPosition, isExpanded } = props;
  // Either icon may be left out, and then that state shows none.
  const icon = isExpanded ? props.iconExpanded : props.iconCollapsed;
  return (
    <View>
      <Touchable
        accessibilityState={{ expanded: isExpanded }}
        activeOpacity={0.6}
        onPress={props.onHeaderPress}
        testID={props.testID}
      >
        <View style={styles.header}>
          <View style={styles.title}>{props.header}</View>
          {icon && (
            <View
              style={iconLeftPosition !== undefined && [styles.placed, { left: iconLeftPosition }]}
            >
              {icon}
            </View>
          )}
        </View>
      </Touchable>
      <Collapsible isExpanded={isExpanded}>{props.body}</Collapsible>
      {props.separator}
    </View>
  );
};

/**
 * `title` fills the free width and so pushes an unplaced icon to the end. A placed one leaves the
 * row's flow, and its zero `top` and `bottom` let it centre over the full height.
 */
const styles = StyleSheet.create({
  header: { alignItems: 'center', flexDirection: 'row' },
  placed: { bottom: 0, justifyContent: 'center', position: 'absolute', top: 0 },
  title: { flex: 1 },
});
