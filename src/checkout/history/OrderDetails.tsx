/*
 * Shows one history entry in a modal: payer, transaction id and the entry's own details in one
 * box, the amount in another, and below them the buttons that its status allows. An invoice is
 * offered for purchased and expired orders, not for waiting or failed ones. Whether the modal is
 * there at all is up to the parent, which has to take it away when onClose is called.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addAlpha, readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { Button } from '../../component/UI/button/Button';
import { Modal } from '../../component/UI/modal/Modal';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { STATUS_LOOKS, type HistoryEntry } from './HistoryEntry';
import { openInvoice } from './openInvoice';

interface Props {
  entry: HistoryEntry;
  /** Who has paid. */
  payer: string;
  invoiceOf(entry: HistoryEntry): Promise<string | undefined>;
  /**
   * The button needs both this handler and a package id in entry.renews.
   */
  onRenew?(packageId: string): void;
  onClose(): void;
}

/** An order in full, with its invoice once it is paid. */
export function OrderDetails({ entry, payer, invoiceOf, onRenew, onClose }: Props) {
  const { backgroundColor, textColor } = useColorPalette();
  // Disables the invoice button while a file is on its way, so a second press cannot start a
  // second one.
  const [isFetching, setFetching] = useState(false);
  const { hrId, label, status, details, amount, renews } = entry;
  // The status colour is fitted to the background at the contrast for small text, then used for
  // both the modal's title and the amount.
  const color = readableOn(backgroundColor, STATUS_LOOKS[status].color, SMALL_TEXT_CONTRAST);
  const line = { borderColor: addAlpha(textColor, 0.2) };

  // openInvoice receives a function, so finding the file is part of the work it does and reports
  // on. The modal stays open after a success and closes when nothing could be shown.
  async function showInvoice() {
    setFetching(true);
    const isShown = await openInvoice(() => invoiceOf(entry));
    setFetching(false);
    // A phone shows its messages under a window of its own.
    if (!isShown) onClose();
  }

  // Labels serve as keys, so those in entry.details must differ from each other and from 'From'
  // and 'Transaction Id'.
  const content = (
    <View style={styles.content}>
      <View style={[styles.box, line]}>
        {[{ label: 'From', value: payer }, { label: 'Transaction Id', value: hrId }, ...details].map((detail) => (
          <View key={detail.label} style={styles.detail}>
            <Text bold style={styles.name}>
              {detail.label}
            </Text>
            <Text quiet numberOfLines={2} style={styles.value}>
              {detail.value}
            </Text>
          </View>
        ))}
      </View>
      <View style={[styles.box, line]}>
        <View style={styles.detail}>
          <Text bold style={styles.name}>
            Amount
          </Text>
          <Text bold style={[styles.amount, { color }]}>
            {amount}
          </Text>
        </View>
      </View>
      {(status === 'purchased' || status === 'expired') && (
        <Button
          wired
          title={isFetching ? 'Opening…' : 'Download Invoice'}
          type={isFetching ? 'disabled' : undefined}
          disabled={isFetching}
          onPress={() => void showInvoice()}
        />
      )}
      {renews && onRenew && (
        <Button
          title="Renew Package"
          onPress={() => {
            // The modal is closed before the renewal starts, so that it does not lie over what the
            // caller opens; renews was read at render and still holds.
            onClose();
            onRenew(renews);
          }}
        />
      )}
    </View>
  );
  return (
    <Modal visible showCrossButton title={label} titleColor={color} content={content} onRequestClose={onClose} closeHandler={onClose} />
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingTop: 20, paddingBottom: 8 },
  box: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16, padding: 16, borderRadius: 10, borderWidth: 1 },
  detail: { width: '50%', gap: 4, paddingRight: 8 },
  name: { fontSize: 14 },
  value: { fontSize: 13, lineHeight: 18 },
  amount: { fontSize: 18 },
});
