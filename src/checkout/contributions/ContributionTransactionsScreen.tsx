/*
 * Hands the viewer's contributions to `HistoryList`, page by page. `describeContribution` turns
 * each order into an entry, with the app's name and the set of waiting orders; an entry leads back
 * to the receivers, and its invoice is fetched by the order's id.
 */
import { StyleSheet } from 'react-native';
import { usePages } from '../../core/data/usePages';
import { useRecord } from '../../core/data/useRecord';
import { useMeasures } from '../../core/form';
import { useConfiguration, useAlias } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { SDKFactory } from '../../services/SDKFactory';
import { HistoryList } from '../history/HistoryList';
import { waitingOrders } from '../history/queries';
import { describeContribution } from './describeContribution';
import { contributionOrders } from './queries';

/** What the viewer has contributed. */
export default function ContributionTransactionsScreen() {
  const navigation = useAppNavigation();
  const alias = useAlias();
  const { edge } = useMeasures();
  // The configuration may be missing, hence the empty object. An empty `displayAppName` gives way
  // to `appName` too, because the choice is made with `||`.
  const { displayAppName, appName = '' } = useConfiguration() ?? {};
  const orders = usePages(contributionOrders());
  // Undefined until it has loaded; `describeContribution` takes that as no set at all.
  const { data: waiting } = useRecord(waitingOrders());
  // The total is carried by the items themselves. Without an item, or with a total of 0, the
  // heading is left out.
  const count = orders.items.at(-1)?.count;
  return (
    <HistoryList
      title={alias('contributionPaymentListPageTitle') || 'Temple Transactions'}
      orders={orders}
      describe={(order) => describeContribution(order, displayAppName || appName, waiting)}
      onOpen={() => navigation.push(RouteNames.CONTRIBUTION)}
      invoiceOf={({ _id }) => new SDKFactory().create('contribution').fetchOrderInvoice(_id)}
      heading={count ? <Text style={[styles.count, { paddingLeft: edge }]}>All ({count})</Text> : null}
    />
  );
}

const styles = StyleSheet.create({ count: { fontSize: 16, paddingBottom: 12 } });
