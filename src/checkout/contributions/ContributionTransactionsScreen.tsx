import { StyleSheet } from 'react-native';
import { usePages } from '../../core/data/usePages';
import { useConfiguration, useAlias } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { SDKFactory } from '../../services/SDKFactory';
import { HistoryList } from '../history/HistoryList';
import { describeContribution } from './describeContribution';
import { contributionOrders } from './queries';

/** What the viewer has contributed. */
export default function ContributionTransactionsScreen() {
  const navigation = useAppNavigation();
  const alias = useAlias();
  const { displayAppName, appName = '' } = useConfiguration() ?? {};
  const orders = usePages(contributionOrders());
  const count = orders.items.at(-1)?.count;
  return (
    <HistoryList
      title={alias('contributionPaymentListPageTitle') || 'Temple Transactions'}
      orders={orders}
      describe={(order) => describeContribution(order, displayAppName || appName)}
      onOpen={() => navigation.push(RouteNames.CONTRIBUTION)}
      invoiceOf={({ _id }) => new SDKFactory().create('contribution').fetchOrderInvoice(_id)}
      heading={count ? <Text style={styles.count}>All ({count})</Text> : null}
    />
  );
}

const styles = StyleSheet.create({ count: { fontSize: 16, paddingHorizontal: 16, paddingBottom: 12 } });
