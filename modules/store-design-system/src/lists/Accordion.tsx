import { type ReactNode, useState } from 'react';
import { AccordionItem } from './AccordionItem';

type Key = number | string;

export interface AccordionEntry {
  key: Key;
  header: ReactNode;
  body: ReactNode;
  /** When present, it alone decides, and a press is only reported. */
  isExpanded?: boolean;
}

export interface AccordionProps {
  items: AccordionEntry[];
  /** The oldest expansion gives way. */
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
  ...look
}: AccordionProps) => {
  /** In the order of their expansion. */
  const [expandedKeys, setExpandedKeys] = useState<Key[]>([]);
  const isExpanded = (item: AccordionEntry) => item.isExpanded ?? expandedKeys.includes(item.key);

  const toggle = (item: AccordionEntry) => {
    const { key } = item;
    const expands = !isExpanded(item);
    if (typeof item.isExpanded !== 'boolean') {
      const others = expandedKeys.filter((other) => other !== key);
      const keys = expands ? [...others, key] : others;
      setExpandedKeys(keys.slice(Math.max(keys.length - maxExpandedItems, 0)));
    }
    (expands ? onAccordionItemExpanded : onAccordionItemCollapsed)?.(key);
  };

  return items.map((item, position) => (
    <AccordionItem
      {...look}
      body={item.body}
      header={item.header}
      isExpanded={isExpanded(item)}
      key={item.key}
      onHeaderPress={() => toggle(item)}
      separator={isLastSeparatorOmitted && position === items.length - 1 ? undefined : separator}
    />
  ));
};
