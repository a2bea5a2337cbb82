/*
 * Lays out a purchase history of any kind of order: the caller supplies the pages of orders and a
 * describe function that turns an order into the entry which cards and details show. A guest is
 * asked to sign in whatever the state of the orders; after that come loading shapes, a failure
 * with a retry, or the list. A card reports its press to the caller, while its arrow sets the one
 * piece of state kept here, the id of the order whose details are open.
 */
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../../component/UI/header/ScreenHeader';
import { EndlessList } from '../../component/UI/page/EndlessList';
import { Notice } from '../../component/UI/page/Notice';
import { SignInFirst } from '../../component/UI/page/SignInFirst';
import { Loading } from '../../component/UI/shape/Loading';
import { Shape } from '../../component/UI/shape/Shape';
import { useColumn } from '../../component/UI/useColumn';
import { useDataContext } from '../../core/context/DataContext';
import type { ReadPages } from '../../core/data/usePages';
import { formStyles, measures } from '../../core/form';
import { useUserAuthenticated } from '../../core/hooks/ThemeHooks';
import type { HistoryEntry } from './HistoryEntry';
import { CARD_HEIGHT, OrderCard } from './OrderCard';
import { OrderDetails } from './OrderDetails';

interface HistoryListProps<Order> {
  title: string;
  orders: ReadPages<Order>;
  /**
   * Runs during rendering, for a card and again for the open details, so it has to be quick and
   * free of side effects.
   */
  describe(order: Order): HistoryEntry;
  onOpen(entry: HistoryEntry): void;
  /**
   * Left out, the details offer no renewal, even for an entry that names a package.
   */
  onRenew?(packageId: string): void;
  /** Where the file of an order's invoice lies. */
  invoiceOf(entry: HistoryEntry): Promise<string | undefined>;
  /** Stands over the list. */
  heading?: ReactNode;
}

/** More than a window shows. */
const SHAPES = Array.from({ length: 10 }, (_none, place) => place);

/** The screen of everything that a viewer has paid for, of one kind or another: cards, and the details of one. */
export function HistoryList<Order extends { _id: string }>({
  title,
  orders,
  describe,
  onOpen,
  onRenew,
  invoiceOf,
  heading,
}: HistoryListProps<Order>) {
  const styles = useStyles();
  const column = useColumn();
  // The id is kept instead of the entry, so open details follow the order when the list is loaded
  // anew, and vanish if the order is no longer in it.
  const [shownId, setShownId] = useState<string>();
  // Empty text counts as missing: a user with the name '' and a mobile number is shown by the
  // number, and one with none of the three by an empty string.
  const payer = useDataContext(({ user }) => user?.name || user?.mobile || user?.email || '');
  const shown = orders.items.find(({ _id }) => _id === shownId);
  const { state, items } = orders;
  const [isSignedIn] = useUserAuthenticated();

  return (
    <LinearGradientWidget>
      <View style={[column.content, styles.header]}>
        <ScreenHeader title={title} />
        {isSignedIn && heading}
      </View>
      {!isSignedIn ? (
        <SignInFirst />
      ) : state === 'loading' ? (
        <Loading style={[column.content, styles.cards, styles.loading]}>
          {SHAPES.map((place) => (
            <Shape key={place} style={styles.shape} />
          ))}
        </Loading>
      ) : state === 'failed' ? (
        <Notice text="Your transactions could not be loaded." retry={orders.again} />
      ) : (
        <EndlessList
          data={items}
          keyExtractor={({ _id }) => _id}
          accessibilityLabel="Transaction page"
          showsVerticalScrollIndicator={PlatformUtility.isWeb()}
          style={column.list}
          contentContainerStyle={[column.content, styles.cards]}
          rest={orders}
          ListEmptyComponent={<Notice text="No Transaction Found" leadsHome />}
          renderItem={({ item }) => {
            // The details are opened by the id of the order itself, because that is what the
            // search in orders.items compares.
            const entry = describe(item);
            return <OrderCard entry={entry} onOpen={onOpen} onDetails={() => setShownId(item._id)} />;
          }}
        />
      )}
      {shown && (
        <OrderDetails entry={describe(shown)} payer={payer} invoiceOf={invoiceOf} onRenew={onRenew} onClose={() => setShownId(undefined)} />
      )}
    </LinearGradientWidget>
  );
}

/**
 * The shapes take their height from the cards' minimum, and both lie in the same padding and gaps,
 * so little moves when the orders arrive.
 */
const useStyles = formStyles((isDesktop) => ({
  // The filter's menu opens over the list.
  header: { zIndex: 2 },
  loading: { flex: 1 },
  shape: { height: CARD_HEIGHT, borderRadius: 12 },
  cards: {
    flexGrow: 1,
    gap: 12,
    paddingTop: 4,
    paddingBottom: 32,
    paddingLeft: measures(isDesktop).edge,
    paddingRight: measures(isDesktop).right,
  },
}));
