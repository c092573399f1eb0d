export { Accordion, type AccordionEntry, type AccordionProps } from './Accordion';
export { Chevron } from './Chevron';
export { CirclePlaceholderView } from './CirclePlaceholderView';
export { ImmutableCounter, type ImmutableCounterProps } from './ImmutableCounter';
export { ListItem, type ListItemProps } from './ListItem';
export { ListItemSeparator } from './ListItemSeparator';
