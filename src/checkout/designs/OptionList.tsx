/*
 * Lets the buyer choose from a list of options and swaps the list for the card of the chosen one
 * in the same box. The switch is pickedId: with an id that is found in optionsList the card shows,
 * without one the list does. Pressing a row sets it, and going back clears it. It may be set from
 * the start, by a lone option that opens itself or by an earlier pick. Pressing a row also logs
 * that the option was added to the cart.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { addAlpha, blend, quietOn, readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { Icon } from '../../component/UI/icon/Icon';
import { BackArrow } from '../../component/UI/page/BackArrow';
import { KeyboardRoom } from '../../component/UI/page/KeyboardRoom';
import { Touchable } from '../../component/UI/Touchable';
import { useIsDesktop } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { PurchaseOption } from '../../payments/PurchaseOption';
import { sendCartEvent } from './cartEvents';
import type { DesignProps } from './Design';
import { OptionCard } from './OptionCard';
import { markedPrice, nameOf, validityOf } from './optionTexts';
import type { ListLook } from './pickDesign';

const NARROWEST = 440;
const WIDEST = 600;

/** All options in a box; the picked one has a card in its place. */
export function OptionList({ optionsList, picked: before, onPurchase, onCancel, look }: DesignProps & { look: ListLook }) {
  const isDesktop = useIsDesktop();
  const single = look.opensSingle && optionsList.length === 1 ? optionsList[0] : undefined;
  // A lone option that opens itself goes before an earlier pick. This is just the starting value:
  // later changes of the props don't move it, but an id that is no longer in optionsList leads
  // back to the list.
  const [pickedId, setPickedId] = useState((single ?? before)?._id);
  // Its price may be another one by now.
  const option = optionsList.find(({ _id }) => _id === pickedId);
  const { textColor } = useColorPalette();
  const { width } = useWindowDimensions();
  const isWide = look.card.coupon === 'beside' && Boolean(option);
  // On a desktop 1200 wide the list gets 30%, 360, raised to 440; a card with its coupon beside
  // the button gets 60%, 720. In a window of 620 such a card would have 600 but is held to 92%,
  // about 570.
  const box: ViewStyle = isDesktop
    ? { width: isWide ? Math.min(900, width * 0.92, Math.max(WIDEST, width * 0.6)) : Math.min(WIDEST, Math.max(NARROWEST, width * 0.3)) }
    : { width: '92%', maxWidth: WIDEST };

  const pick = (picked: PurchaseOption) => {
    setPickedId(picked._id);
    sendCartEvent('add_to_cart', picked);
  };
  // An option that opened by itself had no press to count it, so it is counted on mount. The
  // effect event lets the effect read single without listing it; an option restored from an
  // earlier pick is not counted here.
  const tellFirst = useEffectEvent(() => single && sendCartEvent('add_to_cart', single));
  useEffect(() => void tellFirst(), []);

  return (
    <KeyboardRoom style={styles.page}>
      {look.floatingBack && <BackArrow onPress={() => (option ? setPickedId(undefined) : onCancel())} />}
      <View style={[styles.box, box, { backgroundColor: addAlpha(textColor, 0.08) }]}>
        {option ? (
          <OptionCard
            key={option._id}
            option={option}
            look={look.card}
            onPurchase={onPurchase}
            onClose={onCancel}
            onBack={look.card.backArrow && (isDesktop || !single) ? () => setPickedId(undefined) : undefined}
          />
        ) : (
          <>
            <View style={styles.header}>
              <Text bold accessibilityRole="header" style={styles.title}>
                Available Options
              </Text>
              <Touchable small accessibilityLabel="Close" onPress={onCancel}>
                <Icon iconType="Entypo" iconName="cross" size={34} color={textColor} />
              </Touchable>
            </View>
            <ScrollView contentContainerStyle={styles.rows}>
              {optionsList.map((each) => (
                <Row key={each._id} option={each} onPress={() => pick(each)} />
              ))}
            </ScrollView>
          </>
        )}
      </View>
    </KeyboardRoom>
  );
}

function Row({ option, onPress }: { option: PurchaseOption; onPress: () => void }) {
  const { backgroundColor, buttonColor, textColor } = useColorPalette();
  // The ground is a mix, half page colour and half button colour, so the text colours are worked
  // out against that mix and not against the page.
  const ground = blend(backgroundColor, buttonColor, 0.5);
  const color = readableOn(ground, textColor, SMALL_TEXT_CONTRAST);
  return (
    <Touchable onPress={onPress} style={[styles.row, { backgroundColor: ground }]}>
      <View style={styles.about}>
        <Text bold numberOfLines={2} style={[styles.name, { color }]}>
          {nameOf(option)}
        </Text>
        <Text style={[styles.validity, { color: quietOn(ground, color) }]}>{validityOf(option)}</Text>
      </View>
      <Text bold style={[styles.price, { color }]}>
        {markedPrice(option)}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { maxHeight: '90%', borderRadius: 20, boxShadow: '0 12px 40px rgba(0,0,0,0.35)' } as ViewStyle,
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 20, paddingBottom: 8 },
  title: { fontSize: 20 },
  rows: { gap: 12, padding: 20, paddingTop: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 64, paddingVertical: 12, paddingHorizontal: 16, borderRadius: 12 },
  about: { flex: 1, gap: 4 },
  name: { fontSize: 16 },
  validity: { fontSize: 13 },
  price: { fontSize: 17 },
});
