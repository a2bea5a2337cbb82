/*
 * Lists the price, the taxes, the discount and the total of an order, with the button that goes on
 * to payment. The sums arrive ready made in the summary; here they are put into rows and written
 * as money in the given currency. Without a summary a notice takes the place of the list and the
 * button, so such a region offers no way to pay.
 */
import { StyleSheet, View } from 'react-native';
import { addAlpha } from '../../base/colours';
import { Button } from '../../component/UI/button/Button';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { moneyText } from '../../payments/money';
import type { FlowCurrency, PriceSummary } from './priceSummary';

interface Props {
  /** Missing where the region has no price in the buyer's currency. */
  summary?: PriceSummary;
  /**
   * Has to be the currency the summary was reckoned in, since the amounts are labelled with it and
   * not converted.
   */
  currency: FlowCurrency;
  onPay(): void;
}

/** What is to be paid, and how it comes about. */
export function OrderSummary({ summary, currency, onPay }: Props) {
  const { textColor } = useColorPalette();
  const line = addAlpha(textColor, 0.2);
  if (!summary) {
    return (
      <View style={[styles.box, { borderColor: line }]}>
        <Text style={styles.none}>This region can not be bought in {currency}. Please choose another one.</Text>
      </View>
    );
  }
  const { subTotal, cgst, sgst, discount, total } = summary;
  const rows: [string, number][] = [['Amount', subTotal]];
  // A tax without a percentage gets no row. Two rates of 9 give "9%CGST" and "9%SGST", a single
  // one of 18 gives just "18%CGST", and an order without tax goes straight from the amount to the
  // discount.
  if (cgst.percent) rows.push([`${cgst.percent}%CGST`, cgst.amount]);
  if (sgst.percent) rows.push([`${sgst.percent}%SGST`, sgst.amount]);
  // Shown even when it is 0.
  rows.push(['Coupon Discount', discount]);

  // Draws the total like the other rows, but larger and bold. The label is also the key, so labels
  // within the list must differ.
  const renderSummaryField = ([label, amount]: [string, number], isTotal = false) => (
    <View key={label} style={styles.row}>
      <Text bold={isTotal} style={isTotal ? styles.total : styles.text}>
        {label}
      </Text>
      <Text bold={isTotal} style={isTotal ? styles.total : styles.text}>
        {moneyText({ amount, currency })}
      </Text>
    </View>
  );

  return (
    <View style={[styles.box, { borderColor: line, backgroundColor: addAlpha(textColor, 0.05) }]}>
      <Text bold accessibilityRole="header" style={styles.title}>
        Your Subscription Plan
      </Text>
      {rows.map((row) => renderSummaryField(row))}
      <View style={[styles.divider, { backgroundColor: line }]} />
      {renderSummaryField(['Total', total], true)}
      <Button title="Continue To Payment" onPress={onPay} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 16, padding: 24, borderWidth: 1, borderRadius: 20 },
  title: { marginBottom: 8, fontSize: 20 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  text: { fontSize: 16 },
  divider: { height: 1 },
  total: { fontSize: 20, marginBottom: 8 },
  none: { fontSize: 16, lineHeight: 24, textAlign: 'center' },
});
