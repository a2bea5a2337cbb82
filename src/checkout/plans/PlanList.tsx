/*
 * Draws one card per plan with its picture, name, validity and a Select button, plus a link to its
 * titles. It keeps no state: a press hands the whole plan to onSelect or onTitles, and the parent
 * decides what comes next. Desktop and phone share the markup and differ in styles and in which
 * name is shown.
 */
import { View } from 'react-native';
import { addAlpha } from '../../base/colours';
import { Button } from '../../component/UI/button/Button';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { formStyles, measures, useIsDesktop } from '../../core/form';
import { useColorPalette, useIconColour } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { isRental, type PurchaseOption } from '../../payments/PurchaseOption';
import { nameOf, validityOf } from '../designs/optionTexts';
import { pictureOf, titleOf } from './planTexts';

interface Props {
  /**
   * The _id serves as the React key, so no two plans in the list may share one.
   */
  plans: PurchaseOption[];
  onSelect(plan: PurchaseOption): void;
  /**
   * Not called for rentals, whose cards have no titles link.
   */
  onTitles(plan: PurchaseOption): void;
}

/** The plans to choose from. */
export function PlanList({ plans, onSelect, onTitles }: Props) {
  const styles = useStyles();
  const isDesktop = useIsDesktop();
  const { textColor } = useColorPalette();
  const iconColor = useIconColour();
  // Every button reads Select, so the accessibility hint adds the plan's title to tell them apart.
  return (
    <View style={styles.list}>
      {plans.map((plan) => (
        <View key={plan._id} style={[styles.plan, { backgroundColor: addAlpha(textColor, 0.08) }]}>
          <ImageComponent source={{ uri: pictureOf(plan) }} style={styles.picture} />
          <View style={styles.words}>
            <Text bold accessibilityRole="header" numberOfLines={2} style={styles.name}>
              {isDesktop ? titleOf(plan) : nameOf(plan)}
            </Text>
            <Text quiet style={styles.validity}>
              {validityOf(plan)}
            </Text>
            <View style={styles.actions}>
              {!isRental(plan) && (
                <Touchable onPress={() => onTitles(plan)} style={styles.titles}>
                  <Text style={[styles.titlesText, { color: iconColor }]}>View All Titles</Text>
                </Touchable>
              )}
              <View style={styles.select}>
                <Button title="Select" height={48} accessibilityHint={titleOf(plan)} onPress={() => onSelect(plan)} />
              </View>
            </View>
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * Desktop cards start at 300 and grow to fill their row: with a gap of 24, a width of 1000 holds
 * three (948) and shares out the other 52. The automatic top margin pushes the actions to the
 * bottom of each card, so they line up along a row however long the names are. The automatic left
 * margin keeps Select on the right when a rental has no link.
 */
const useStyles = formStyles((isDesktop) => ({
  list: isDesktop ? { flexDirection: 'row', flexWrap: 'wrap', gap: measures(isDesktop).across } : { gap: 16 },
  plan: { ...(isDesktop && { flexGrow: 1, flexBasis: 300 }), borderRadius: 16, overflow: 'hidden' },
  picture: { width: '100%', aspectRatio: isDesktop ? 16 / 9 : 2.4 },
  words: { flexGrow: 1, gap: 4, padding: 20, paddingTop: 16 },
  name: { fontSize: 22, lineHeight: 28 },
  validity: { fontSize: 15 },
  actions: { flexDirection: 'row', alignItems: 'center', marginTop: 'auto', paddingTop: 8 },
  titles: { minHeight: 44, justifyContent: 'center' },
  titlesText: { fontSize: 15, textDecorationLine: 'underline' },
  select: { width: 132, marginLeft: 'auto' },
}));
