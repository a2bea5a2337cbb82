/*
 * Draws one package on offer as a card that can be selected, with its price, length and
 * description. Selection and ownership come from the parent, which is told of a press by the
 * package's id. The card itself remembers whether the whole description is shown, whether it is
 * asking about a cancellation and whether one is running. These last two follow each other: the
 * button opens the question, and agreeing starts the cancellation that the parent carries out.
 */
import { useState } from 'react';
import { View, type LayoutChangeEvent } from 'react-native';
import { addAlpha, readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { Button } from '../../component/UI/button/Button';
import { Icon } from '../../component/UI/icon/Icon';
import { ConfirmModal } from '../../component/UI/modal/ConfirmModal';
import { Touchable } from '../../component/UI/Touchable';
import { formStyles } from '../../core/form';
import { useAlias, useColorPalette, useIconColour } from '../../core/hooks/ThemeHooks';
import { sizeForWords } from '../../core/text/sizeForWords';
import { Text } from '../../core/text/Text';
import { moneyText } from '../../payments/money';
import { moneyOf } from '../../payments/prices';
import { NOT_SOLD } from '../designs/optionTexts';
import type { OfferedPackage } from './offers';
import { cardWidth } from './PackageShapes';

interface Props {
  item: OfferedPackage;
  isSelected: boolean;
  /**
   * Shows the badge and, for a package with `autoPayment`, the button that cancels it.
   */
  isPurchased: boolean;
  onSelect: (id: string) => void;
  /** Resolves when it has ended, or could not be ended. */
  onCancelSubscription: (item: OfferedPackage) => Promise<void>;
  /**
   * Gets the layout of the whole card, border included.
   */
  onLayout?: (event: LayoutChangeEvent) => void;
}

/**
 * Lines of the description that are shown before the viewer asks for more.
 */
const FEW = 3;
/** In the narrowest card. */
const NAME_ROOM = 270;
/**
 * An empty text stays empty, since `charAt(0)` then gives an empty string.
 */
const capital = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** "INR 499", "Free" for a price that is known to be 0; nothing for a package whose regions have each their own. */
function priceOf({ priceDetails, isGeoRestricted }: OfferedPackage): string {
  // Comes before the price is looked at, so such a package is called neither free nor unsold.
  if (isGeoRestricted) return '';
  const money = moneyOf(priceDetails);
  // Having no price at all is kept apart from a price of 0, which the next line calls "Free".
  if (!money) return NOT_SOLD;
  return money.amount > 0 ? moneyText(money) : 'Free';
}

/** "30 Days", or nothing where the record doesn't say. */
function lengthOf({ validity, days }: OfferedPackage, daysName: string): string {
  // A `validity` that is missing or 0 gives way to `days`: 0 and 7 make "7 Days", 1 makes "1 day",
  // and nothing in either makes an empty text.
  const length = validity || days || 0;
  return length ? `${length} ${length > 1 ? daysName : 'day'}` : '';
}

/** One package: what it costs, how long it lasts, what is in it. */
export function PackagesCard({ item, isSelected, isPurchased, onSelect, onCancelSubscription, onLayout }: Props) {
  const styles = useStyles();
  const { primaryColor, textColor } = useColorPalette();
  const iconColor = useIconColour();
  const alias = useAlias();
  const [showsAll, setShowsAll] = useState(false);
  // The question is mounted just while this is true, and its `onClose` ends it.
  const [isAsking, setIsAsking] = useState(false);
  // Disables the button while a cancellation runs, so that a second one can't be started from it.
  const [isCancelling, setCancelling] = useState(false);
  // Price and length can each be empty, and the slash is added when a length follows: "INR 499/"
  // and "30 Days", but "INR 499" alone.
  const price = priceOf(item);
  // Each line that isn't blank becomes a point with a check mark; a package without a description
  // has none.
  const lines = (item.description ?? '').split('\n').filter((line) => line.trim());
  // Four lines show three and "more"; three show all, with no button to unfold them.
  const hasMore = lines.length > FEW;
  // The app can have its own word for days. It is used for lengths above 1; a single day is "day"
  // whatever that word is.
  const validity = lengthOf(item, alias('days') || 'Days');

  return (
    <View
      onLayout={onLayout}
      style={[
        styles.card,
        { backgroundColor: addAlpha(textColor, 0.05), borderColor: isSelected ? primaryColor : `${textColor}70` },
        isSelected && styles.selected,
      ]}
    >
      <View style={styles.whole}>
        <Touchable row aria-pressed={isSelected} onPress={() => onSelect(item._id)} style={[styles.about, hasMore && styles.aboveMore]}>
          <Icon iconType="FontAwesome5" iconName="crown" size={38} color={iconColor} />
          <Text bold style={[styles.name, { fontSize: sizeForWords(item.name, NAME_ROOM, 24) }]}>
            {capital(item.name)}
          </Text>
          {isPurchased && (
            <View style={[styles.owned, { backgroundColor: primaryColor }]}>
              <Text bold style={{ fontSize: 13, color: readableOn(primaryColor, textColor, SMALL_TEXT_CONTRAST) }}>
                Purchased
              </Text>
            </View>
          )}
          <View style={styles.price}>
            {Boolean(price) && <Text style={styles.amount}>{validity ? `${price}/` : price}</Text>}
            {Boolean(validity) && <Text style={styles.validity}>{validity}</Text>}
          </View>
          {lines.length > 0 && (
            <View style={styles.lines}>
              {(showsAll ? lines : lines.slice(0, FEW)).map((line) => (
                <View key={line} style={styles.line}>
                  <Icon iconType="FontAwesome5" iconName="check" size={22} color={iconColor} />
                  <Text bold style={styles.text}>
                    {capital(line)}
                  </Text>
                </View>
              ))}
            </View>
          )}
        </Touchable>
        {/* Beside the card's own button: one inside another can't be reached by everybody. */}
        {hasMore && (
          <Touchable onPress={() => setShowsAll(!showsAll)} style={styles.more}>
            <Text bold style={{ color: iconColor, fontSize: 16 }}>
              {showsAll ? alias('lessDescription') || 'less' : alias('moreDescription') || 'more'}
            </Text>
          </Touchable>
        )}
      </View>
      {item.autoPayment && isPurchased && (
        <View style={styles.cancel}>
          <Button
            wired
            title={isCancelling ? 'Please wait...' : 'Cancel Subscription'}
            disabled={isCancelling}
            onPress={() => setIsAsking(true)}
          />
        </View>
      )}
      {isAsking && (
        <ConfirmModal
          answers={['Ok', 'Cancel']}
          message="Do you want to Cancel your Subscription?"
          onConfirm={() => {
            // Set before the call, so that the button changes at once and not when the parent
            // answers.
            setCancelling(true);
            // Frees the button whether the cancellation worked or not. Nothing here catches a
            // rejection, so the parent has to deal with failures itself and resolve.
            void onCancelSubscription(item).finally(() => setCancelling(false));
          }}
          onClose={() => setIsAsking(false)}
        />
      )}
    </View>
  );
}

/**
 * Some sizes depend on each other. Border and padding of a card come to 2 + 2, those of a selected
 * one to 4 + 0, and must go on adding up to the same. The 60 below the text in `aboveMore` leaves
 * room for the `more` button laid over it, which takes 8 from the bottom and at least 44 in
 * height, 52 together.
 */
const useStyles = formStyles((isDesktop) => ({
  card: { ...cardWidth(isDesktop), alignItems: 'center', padding: 2, borderWidth: 2, borderRadius: 16 },
  // The wider border takes its room from the inside, so that nothing moves.
  selected: { borderWidth: 4, padding: 0 },
  whole: { width: '100%', flexGrow: 1 },
  about: { width: '100%', flexGrow: 1, alignItems: 'center', gap: 10, padding: 20, borderRadius: 12 },
  name: { textAlign: 'center' },
  owned: { borderRadius: 12, paddingVertical: 4, paddingHorizontal: 12 },
  price: { flexDirection: 'row', alignItems: 'baseline', gap: 2 },
  amount: { flexShrink: 0, fontSize: 20, fontWeight: '500' },
  validity: { flexShrink: 1, fontSize: 15 },
  lines: { alignSelf: 'stretch', gap: 10, marginTop: 8 },
  line: { flexDirection: 'row', gap: 10 },
  text: { flex: 1, minWidth: 0, fontSize: 16, lineHeight: 22 },
  // Over its foot, so that the mouse lights up the whole card.
  aboveMore: { paddingBottom: 60 },
  more: {
    position: 'absolute',
    bottom: 8,
    alignSelf: 'center',
    minHeight: 44,
    minWidth: 120,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cancel: { width: '80%', marginBottom: 20 },
}));
