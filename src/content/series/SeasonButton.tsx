/*
 * Shows the number of the current season on a button and lists the seasons in a sheet. The choice
 * itself lives with the caller: a press reports the index through `changeSeason`, and the new
 * `activeSeasonNumber` comes back as a prop. Whether the sheet is open is the one thing kept here.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { quietOn, readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { Icon } from '../../component/UI/icon/Icon';
import { ActionSheet } from '../../component/UI/sheet/ActionSheet';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useOnButtonColour } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { seasonTitle, type SeasonChoiceProps } from './SeasonList';

/** The season that shows; a press offers the others in a sheet. */
export function SeasonButton({ seasons, activeSeasonNumber, changeSeason }: SeasonChoiceProps) {
  // The button lies on `buttonColor` and the sheet on `primaryColor`, so each needs a text colour
  // of its own.
  const { buttonColor, primaryColor, textColor } = useColorPalette();
  const onButton = useOnButtonColour();
  const onSheet = readableOn(primaryColor, textColor, SMALL_TEXT_CONTRAST);
  // Also turns the chevron, so the button tells whether the sheet is open.
  const [visible, setVisible] = useState(false);
  return (
    <>
      <Touchable small onPress={() => setVisible(true)} style={[styles.button, { backgroundColor: buttonColor }]}>
        <Text numberOfLines={1} style={{ color: onButton }}>{`Season ${activeSeasonNumber + 1}`}</Text>
        <Icon iconType="Entypo" iconName={visible ? 'chevron-small-up' : 'chevron-small-down'} size={20} color={onButton} />
      </Touchable>
      <ActionSheet
        visible={visible}
        label="Seasons"
        closeHandler={() => setVisible(false)}
        actionSheetBgColor="#00000080"
        actionSheetStyle={[styles.sheet, { backgroundColor: primaryColor }]}
        renderItem={() => (
          <ScrollView contentContainerStyle={styles.list}>
            {seasons.map((season, index) => {
              // `activeSeasonNumber` is a position counted from 0, not a season's own number. With
              // 1, the button reads "Season 2" and the second row is bold, even if that row shows
              // a title such as "Harbour".
              const isActive = index === activeSeasonNumber;
              return (
                <Touchable
                  key={season._id}
                  aria-selected={isActive}
                  onPress={() => {
                    // Reports the position in `seasons`, so the caller must read it against the
                    // same list in the same order.
                    changeSeason(index);
                    // The sheet closes even when the season that already shows is pressed.
                    setVisible(false);
                  }}
                  style={styles.season}
                >
                  <Text
                    bold={isActive}
                    numberOfLines={1}
                    style={{ fontSize: 20, color: isActive ? onSheet : quietOn(primaryColor, onSheet) }}
                  >
                    {seasonTitle(season, index)}
                  </Text>
                </Touchable>
              );
            })}
          </ScrollView>
        )}
      />
    </>
  );
}

/**
 * The sheet is at most 200 high: four rows of 44 and the list's padding of 12 above and below fill
 * that, and further seasons are reached by scrolling.
 */
const styles = StyleSheet.create({
  button: {
    minWidth: 100,
    height: 36,
    borderRadius: 8,
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 10,
    marginBottom: 16,
  },
  sheet: { width: '100%', maxHeight: 200, borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  list: { paddingVertical: 12 },
  season: { minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
});
