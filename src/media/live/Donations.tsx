/*
 * Draws the donations as a list that scrolls under its heading, each with a disc of initials, a
 * name and an amount. The rows keep the order of the array that the caller hands over; nothing is
 * sorted here.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { DonationEntry } from '../../services/records';
import { getNameInitials } from './getNameInitials';

/** Who has given, the newest first. */
export function Donations({ donations }: { donations: DonationEntry[] }) {
  // The orderId is the key of a row, so it has to be unique within the list. Two rows with the
  // same one would confuse React when the list grows.
  return (
    <View style={styles.section}>
      <Text bold accessibilityRole="header" style={styles.heading}>
        Donation Received
      </Text>
      <FlatList
        data={donations}
        keyExtractor={({ orderId }) => orderId}
        renderItem={({ item }) => <Donation donation={item} />}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

function Donation({ donation: { userName, amount } }: { donation: DonationEntry }) {
  const { buttonColor, textColor } = useColorPalette();
  // A name that is missing or made of blanks becomes Anonymous before the initials are taken, so
  // the disc then shows A. A name such as "asha rao" gives AR.
  const name = userName?.trim() || 'Anonymous';
  return (
    <View style={styles.row}>
      <View aria-hidden style={[styles.face, { backgroundColor: buttonColor, borderColor: textColor }]}>
        <Text bold style={{ fontSize: 15, color: readableOn(buttonColor, textColor, SMALL_TEXT_CONTRAST) }}>
          {getNameInitials(name)}
        </Text>
      </View>
      <View style={styles.words}>
        <Text numberOfLines={1}>{name}</Text>
        <Text quiet style={styles.amount}>{`Donated Rs.${amount}`}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { flex: 1, minHeight: 0 },
  heading: { marginBottom: 8, fontSize: 20 },
  list: { paddingBottom: 24 },
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12 },
  face: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20, borderWidth: 0.5 },
  words: { flex: 1, gap: 2 },
  amount: { fontSize: 14 },
});
