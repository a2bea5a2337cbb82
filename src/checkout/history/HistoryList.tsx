import { useState, type ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../../component/UI/header/ScreenHeader';
import { Notice } from '../../component/UI/page/Notice';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { useDataContext } from '../../core/context/DataContext';
import type { ReadPages } from '../../core/data/usePages';
import type { HistoryEntry } from './HistoryEntry';
import { OrderCard } from './OrderCard';
import { OrderDetails } from './OrderDetails';

export interface HistoryListProps<Order> {
  title: string;
  orders: ReadPages<Order>;
  describe(order: Order): HistoryEntry;
  onOpen(entry: HistoryEntry): void;
  onRenew?(packageId: string): void;
  /** Where the file of an order's invoice lies. */
  invoiceOf(entry: HistoryEntry): Promise<string | undefined>;
  /** Stands over the list. */
  heading?: ReactNode;
}

/** The screen of everything that a viewer has paid for, of one kind or another: cards, and the details of one. */
export function HistoryList<Order extends { _id: string }>({ title, orders, describe, onOpen, onRenew, invoiceOf, heading }: HistoryListProps<Order>) {
  const [shownId, setShownId] = useState<string>();
  const payer = useDataContext(({ user }) => user?.name || user?.mobile || user?.email || '');
  const shown = orders.items.find(({ _id }) => _id === shownId);
  const { state, items } = orders;

  return (
    <LinearGradientWidget>
      <View style={styles.column}>
        <ScreenHeader title={title} />
        {heading}
      </View>
      {state === 'loading' ? (
        <Spinner visible />
      ) : state === 'failed' ? (
        <Notice text="Your transactions could not be loaded." retry={orders.again} />
      ) : (
        <FlatList
          data={items}
          keyExtractor={({ _id }) => _id}
          accessibilityLabel="Transaction page"
          showsVerticalScrollIndicator={PlatformUtility.isWeb()}
          contentContainerStyle={styles.cards}
          onEndReached={() => void orders.more()}
          onEndReachedThreshold={2}
          ListEmptyComponent={<Notice text="No Transaction Found" />}
          ListFooterComponent={orders.hasMore && orders.isReading ? <Spinner visible size={28} /> : null}
          renderItem={({ item }) => {
            const entry = describe(item);
            return <OrderCard entry={entry} onOpen={onOpen} onDetails={() => setShownId(item._id)} />;
          }}
        />
      )}
      {shown && (
        <OrderDetails
          entry={describe(shown)}
          payer={payer}
          invoiceOf={invoiceOf}
          onRenew={onRenew}
          onClose={() => setShownId(undefined)}
        />
      )}
    </LinearGradientWidget>
  );
}

const COLUMN = { width: '100%', maxWidth: 664, alignSelf: 'center' } as const;
const styles = StyleSheet.create({
  column: { ...COLUMN, zIndex: 2 },
  cards: { ...COLUMN, flexGrow: 1, gap: 12, paddingHorizontal: 16, paddingTop: 4, paddingBottom: 32 },
});
