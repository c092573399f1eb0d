export { Accordion, type AccordionEntry, type AccordionProps } from './Accordion';
export { CirclePlaceholderView } from './CirclePlaceholderView';
export { ImmutableCounter, type ImmutableCounterProps } from './ImmutableCounter';
export { Chevron, ListItem, type ListItemProps, ListItemSeparator } from './ListItem';
