export { Accordion, type AccordionEntry, type AccordionProps } from './Accordion';
export { CirclePlaceholderView } from './CirclePlaceholderView';
export { ImmutableCounter } from './ImmutableCounter';
export { Chevron, ListItem, ListItemSeparator } from './ListItem';
