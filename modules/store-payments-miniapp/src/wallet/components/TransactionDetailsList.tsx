import { openLink, type SupportContactItem, useLocalization } from 'lumtor-store-core';
import {
  Body1,
  Body2,
  Color,
  Icon,
  SupportContactItemView,
  Touchable,
  useScrollAnimation,
  VerticalSpacer,
} from 'lumtor-store-design-system';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue } from 'react-native-reanimated';
import { emitNavigate, NativeNavigationDestinationType } from '../../PaymentsApi';
import type { DetailsListItem } from '../details/detailsSelectors';
import { OrderLineItem } from './OrderLineItem';
import { TransactionDetailsListFooterItem } from './TransactionDetailsListFooterItem';

/** Asks the host for the delivery's own page. */
export const ReceiptButton = ({ deliveryId }: { deliveryId: string }) => {
  const { l10n } = useLocalization();
  return (
    <View style={styles.row}>
      <Touchable
        accessibilityHint={l10n('Wallet.TransactionDetails.ReceiptButton.ACCESSIBILITY.HINT')}
        onPress={() =>
          emitNavigate({
            id: NativeNavigationDestinationType.DeliveryDetails,
            data: { id: deliveryId },
          })
        }
      >
        <View style={[styles.row, styles.pill]}>
          <Body2>{l10n('Wallet.TransactionDetails.ReceiptButton.COPY')}</Body2>
          <Icon iconKey="rightChevron" style={styles.chevron} />
        </View>
      </Touchable>
    </View>
  );
};

const SupportContacts = ({ items }: { items: readonly SupportContactItem[] }) => (
  <View style={styles.contacts}>
    <Body1 style={styles.contactsTitle}>
      {useLocalization().l10n('Generic.Contact.Section.Title.COPY')}
    </Body1>
    <View style={styles.contactItems}>
      {items.map((item) => (
        <SupportContactItemView
          hasGreyColors
          item={item}
          key={item.type}
          onPress={() => openLink(item.getUrl())}
        />
      ))}
    </View>
  </View>
);

const renderItem = ({ item }: { item: DetailsListItem }) => {
  if ('transaction' in item) return <TransactionDetailsListFooterItem item={item} />;
  return 'separatorId' in item ? <VerticalSpacer size={56} /> : <OrderLineItem item={item} />;
};

/** One article can be refunded twice, so ids are not unique. The list never changes. */
const getKey = (_item: DetailsListItem, index: number) => String(index);

interface TransactionDetailsListProps extends PropsWithChildren {
  items: DetailsListItem[];
  scrollOffset?: SharedValue<number>;
  supportContactItems: readonly SupportContactItem[];
}

/** `children` are the list's header. */
export const TransactionDetailsList = ({
  children,
  items,
  scrollOffset,
  supportContactItems,
}: TransactionDetailsListProps) => (
  <Animated.FlatList
    data={items}
    initialNumToRender={18}
    keyExtractor={getKey}
    ListFooterComponent={
      <View style={styles.footer}>
        {supportContactItems.length > 0 && <SupportContacts items={supportContactItems} />}
      </View>
    }
    ListHeaderComponent={<View style={styles.header}>{children}</View>}
    maxToRenderPerBatch={60}
    onScroll={useScrollAnimation(scrollOffset)}
    renderItem={renderItem}
    showsVerticalScrollIndicator={false}
    testID="Wallet.DetailsList"
    windowSize={30}
  />
);

const styles = StyleSheet.create({
  chevron: { height: 10, tintColor: Color.Grey5, width: 10 },
  contactItems: { flexDirection: 'row', gap: 24 },
  contacts: { alignItems: 'center', gap: 16, paddingTop: 64 },
  contactsTitle: { color: Color.Grey4 },
  footer: { paddingBottom: 64 },
  header: { gap: 24, paddingBottom: 24, paddingHorizontal: 16 },
  pill: { backgroundColor: Color.Grey1, borderRadius: 18, minHeight: 35, paddingHorizontal: 16 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 8 },
});
