/*
 * Gathers what the history of a viewer needs and hands it to `HistoryList`, which draws it. The
 * chosen filter decides which pages of orders are read; packages on offer, packages owned and
 * payments under way are read beside them, and `describePurchase` turns each order into an entry
 * with their help. Until those side records arrive they are undefined, and entries are described
 * without them.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { DataContext, useDataContext } from '../../core/context/DataContext';
import { usePages } from '../../core/data/usePages';
import { useRecord } from '../../core/data/useRecord';
import { useIconText } from '../../core/hooks/ThemeHooks';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { clock } from '../../services/base/clock';
import { currencySymbol } from '../../services/currencySymbols';
import { SDKFactory } from '../../services/SDKFactory';
import { userPackages } from '../packages/offers';
import { describePurchase } from './describePurchase';
import type { HistoryEntry } from './HistoryEntry';
import { HistoryList } from './HistoryList';
import { FILTERS, OrderFilter } from './OrderFilter';
import { offeredPackages, purchases, waitingOrders } from './queries';

/** What the viewer has bought, rented and donated. */
export default function TransactionsScreen() {
  const navigation = useAppNavigation();
  const title = useIconText('transactions') || 'Transactions';
  const [filter, setFilter] = useState(FILTERS[0]);
  const orders = usePages(purchases(filter.value));
  const { data: offered } = useRecord(offeredPackages);
  const { data: owned } = useRecord(userPackages());
  const { data: waiting } = useRecord(waitingOrders());
  const held = useMemo(() => owned && new Set(owned.map(({ pkgId }) => pkgId)), [owned]);
  const { appName, logo } = useDataContext(({ configuration, logoUri }) => ({
    appName: configuration?.displayAppName || configuration?.appName || '',
    logo: logoUri,
  }));

  // Whoever comes back sees everything again.
  useEffect(() => navigation.addListener('blur', () => setFilter(FILTERS[0])), [navigation]);

  const buy = useCallback((id: string) => navigation.push(RouteNames.PACKAGES, { id }), [navigation]);
  // 'receivers' has to be turned away first: `in` throws when its right side is a string.
  const open = ({ opens }: HistoryEntry) => {
    if (!opens || opens === 'receivers') return;
    if ('package' in opens) buy(opens.package);
    else NavigationUtility.navigate(navigation, opens.title, opens.title._id, false, DataContext.get());
  };

  // Each order carries the total that came with its page, so the last one loaded has the latest.
  // No orders make it 0.
  const count = orders.items.at(-1)?.count ?? 0;
  // The filter is hidden just for an unfiltered list with nothing in it. Under a chosen kind it
  // stays, or there would be no way back to the others.
  const isEmpty = filter === FILTERS[0] && orders.state !== 'loading' && !count;
  return (
    <HistoryList
      title={title}
      orders={orders}
      describe={(order) =>
        describePurchase(order, {
          appName,
          logo,
          offered,
          held,
          waiting,
          // The default steps in when neither the product nor the order names a currency.
          symbolOf: (code = 'INR') => currencySymbol(code),
          now: clock.now(),
        })
      }
      onOpen={open}
      onRenew={buy}
      invoiceOf={({ hrId }) => new SDKFactory().create('orders').getInvoiceUrl(hrId)}
      heading={!isEmpty && <OrderFilter chosen={filter} count={orders.state === 'loading' ? undefined : count} onChoose={setFilter} />}
    />
  );
}
