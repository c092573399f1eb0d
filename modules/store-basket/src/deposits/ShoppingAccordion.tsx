/*
 * Renders a collapsible section with a title, a total and a body from the caller, and the
 * title-and-amount rows that can fill such a body. The collapsed flag starts as true and changes
 * only through the accordion's two callbacks. It decides whether the total is drawn and spoken and
 * which way the chevron points. The title's width is also state, because the chevron's place
 * depends on it, so the first layout causes a second render.
 */
import { useLocalization } from 'lumtor-store-core';
import {
  Accordion,
  Body1,
  Body2,
  buildAccessibilityLabel,
  Color,
  getPriceAccessibilityLabel,
  Icon,
  PriceView,
  toPriceWithSign,
} from 'lumtor-store-design-system';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const iconLeftMargin = 14;

interface ShoppingAccordionProps {
  headerTitle: string;
  /** In cents; shown while collapsed. */
  totalPrice: number;
  priceFontSize?: number;
  body: ReactNode;
  onExpand?: () => void;
  testID?: string;
}

export const ShoppingAccordion = (props: ShoppingAccordionProps) => {
  const { body, headerTitle, onExpand, priceFontSize, testID, totalPrice } = props;
  const { l10n, locale } = useLocalization();
  const [isCollapsed, setIsCollapsed] = useState(true);
  const [titleWidth, setTitleWidth] = useState(0);

  // Follows the same flag as the price view in the header, so that the label names the total only
  // while it is drawn.
  const spokenTotal = isCollapsed ? getPriceAccessibilityLabel(totalPrice, locale, l10n) : '';
  const header = (
    <View
      accessibilityLabel={buildAccessibilityLabel([headerTitle, spokenTotal])}
      style={[styles.row, styles.header]}
    >
      <Body1 onLayout={({ nativeEvent }) => setTitleWidth(nativeEvent.layout.width)}>
        {headerTitle}
      </Body1>
      {isCollapsed && <PriceView {...toPriceWithSign(totalPrice)} fontSize={priceFontSize} />}
    </View>
  );

  // Until the title is measured, the icon would lie on top of it.
  const icon = titleWidth > 0 && (
    <Icon iconKey="chevron" style={[styles.icon, isCollapsed && styles.flipped]} />
  );

  // Both states get the same icon, since it turns by its own style. A title 120 wide puts it at
  // 120 + 14 = 134.
  return (
    <Accordion
      iconCollapsed={icon}
      iconExpanded={icon}
      iconLeftPosition={titleWidth + iconLeftMargin}
      items={[{ key: 0, header, body: <View style={styles.body}>{body}</View> }]}
      onAccordionItemCollapsed={() => setIsCollapsed(true)}
      onAccordionItemExpanded={() => {
        // Expanding also tells the caller, after the state update is queued; collapsing stays
        // internal.
        setIsCollapsed(false);
        onExpand?.();
      }}
      testID={testID}
    />
  );
};

interface AmountRowProps {
  title: string;
  description?: string;
  /** In cents. */
  amount: number;
}

/** A row in the body of a `ShoppingAccordion`. */
export const AmountRow = ({ amount, description, title }: AmountRowProps) => {
  const { l10n, locale } = useLocalization();
  const spokenAmount = getPriceAccessibilityLabel(amount, locale, l10n);
  return (
    <View
      accessibilityLabel={buildAccessibilityLabel([title, description, spokenAmount])}
      accessible
      style={styles.row}
    >
      <View style={styles.texts}>
        <Body1>{title}</Body1>
        {description !== undefined && <Body2 style={styles.description}>{description}</Body2>}
      </View>
      <PriceView {...toPriceWithSign(amount)} fontSize={16} />
    </View>
  );
};

const styles = StyleSheet.create({
  body: { gap: 16, paddingTop: 16, width: '100%' },
  description: { color: Color.Grey3 },
  flipped: { transform: [{ rotate: '180deg' }] },
  // As high as the total, so that the title stays put when that disappears.
  header: { minHeight: 24 },
  icon: { height: 12, marginRight: 16, width: 12 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 16, justifyContent: 'space-between' },
  texts: { flex: 1 },
});
