/**
 * Describes one menu option: its texts, its kind and its press handler.
 */
export enum MenuOptionType {
  Cancel,
  Destructive,
  Normal,
}

export interface MenuOption {
  title: string;
  type: MenuOptionType;
  onPress: () => void;
  accessibilityHint?: string;
  testID?: string;
}
