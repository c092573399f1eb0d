/*
 * Renders items whose bodies open and close by a press on their header. A press goes from the
 * item's header to `toggle`, which updates the list of open keys unless the item is controlled,
 * and then reports to the callbacks. The new keys come back to the item as `isExpanded`, which
 * picks its icon and drives its `Collapsible`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../layout';
import { usePreservedState } from '../preservedState';
import { Collapsible } from './Collapsible';

interface AccordionItemProps {
  header: ReactNode;
  body: ReactNode;
  isExpanded: boolean;
  onHeaderPress: () => void;
  iconExpanded?: ReactNode;
  iconCollapsed?: ReactNode;
  /** Offset from the left edge. Without it the icon is at the end of the header. */
  iconLeftPosition?: number;
  separator?: ReactNode;
  testID?: string;
}

const AccordionItem = (props: AccordionItemProps) => {
  const { iconLeftPosition, isExpanded } = props;
  // When the icon for the current state is missing, no view is rendered for it, and the title
  // takes the whole width.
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
              style={
                iconLeftPosition !== undefined && [
                  styles.positionedIcon,
                  { left: iconLeftPosition },
                ]
              }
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

type Key = number | string;

export interface AccordionEntry {
  key: Key;
  header: ReactNode;
  body: ReactNode;
  /** Makes the item controlled: a press then only calls the callbacks. */
  isExpanded?: boolean;
}

export interface AccordionProps {
  items: AccordionEntry[];
  /** Beyond this limit, the item that was expanded first collapses. */
  maxExpandedItems?: number;
  iconExpanded?: ReactNode;
  iconCollapsed?: ReactNode;
  iconLeftPosition?: number;
  separator?: ReactNode;
  isLastSeparatorOmitted?: boolean;
  onAccordionItemExpanded?: (key: Key) => void;
  onAccordionItemCollapsed?: (key: Key) => void;
  testID?: string;
}

export const Accordion = ({
  isLastSeparatorOmitted = false,
  items,
  maxExpandedItems = Number.POSITIVE_INFINITY,
  onAccordionItemCollapsed,
  onAccordionItemExpanded,
  separator,
  ...itemProps
}: AccordionProps) => {
  /** Oldest first. */
  const [expandedKeys = [], setExpandedKeys] = usePreservedState<Key[] | undefined>(undefined);
  // The item's own value wins, even when it is `false`; only without one do the stored keys
  // decide.
  const isExpanded = (item: AccordionEntry) => item.isExpanded ?? expandedKeys.includes(item.key);

  const toggle = (item: AccordionEntry) => {
    const { key } = item;
    // Read before the state changes, since it decides both the new keys and which callback runs.
    const expands = !isExpanded(item);
    if (typeof item.isExpanded !== 'boolean') {
      // Taking the key out first keeps it from being listed twice.
      const others = expandedKeys.filter((other) => other !== key);
      const keys = expands ? [...others, key] : others;
      // With a limit of 2, C and B open and A pressed, the keys C, B, A are cut from index 1,
      // which leaves B and A. Without a limit the start is `Math.max(-Infinity, 0)`, so all stay.
      // Keys cut off here get no collapsed callback.
      setExpandedKeys(keys.slice(Math.max(keys.length - maxExpandedItems, 0)));
    }
    // Runs for controlled items too, which is how their owner learns of the press.
    (expands ? onAccordionItemExpanded : onAccordionItemCollapsed)?.(key);
  };

  // `item.key` is both the React key and the entry in `expandedKeys`, so it must be unique among
  // the items.
  return items.map((item, index) => (
    <AccordionItem
      {...itemProps}
      body={item.body}
      header={item.header}
      isExpanded={isExpanded(item)}
      key={item.key}
      onHeaderPress={() => toggle(item)}
      separator={isLastSeparatorOmitted && index === items.length - 1 ? undefined : separator}
    />
  ));
};

const styles = StyleSheet.create({
  header: { alignItems: 'center', flexDirection: 'row' },
  positionedIcon: { bottom: 0, justifyContent: 'center', position: 'absolute', top: 0 },
  title: { flex: 1 },
});
