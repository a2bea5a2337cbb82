/*
 * Lays the seasons out as a row of tabs that scrolls sideways, and holds the props and the title
 * rule that the sheet version shares. It keeps no state: the caller says which tab is active and
 * hears of presses.
 */
import { ScrollView, View } from 'react-native';
import { Touchable } from '../../component/UI/Touchable';
import { formStyles } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { Season } from '../../services/records';

export interface SeasonChoiceProps {
  seasons: Season[];
  /**
   * An index into `seasons`, from 0.
   */
  activeSeasonNumber: number;
  changeSeason: (index: number) => void;
}

/**
 * Empty texts count as missing: a blank title gives way to the name, and with neither, index 2
 * becomes "Season 3".
 */
export const seasonTitle = ({ title, name }: Season, index: number) => title || name || `Season ${index + 1}`;

/** The seasons beside each other, where there is room. */
export function SeasonList({ seasons, activeSeasonNumber, changeSeason }: SeasonChoiceProps) {
  const styles = useStyles();
  const { textColor, buttonColor } = useColorPalette();
  return (
    <View style={{ borderBottomWidth: 1, borderColor: `${textColor}20` }}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} accessibilityRole="tablist" contentContainerStyle={styles.list}>
        {seasons.map((season, index) => {
          const isActive = index === activeSeasonNumber;
          return (
            <Touchable
              key={season._id}
              accessibilityRole="tab"
              aria-selected={isActive}
              onPress={() => changeSeason(index)}
              style={[styles.season, { borderColor: isActive ? buttonColor : 'transparent' }]}
            >
              <Text bold quiet={!isActive} style={styles.title}>
                {seasonTitle(season, index)}
              </Text>
            </Touchable>
          );
        })}
      </ScrollView>
    </View>
  );
}

/**
 * Each tab has the 3 pixel border and changes just its colour, from transparent to the button's,
 * so the titles don't jump when another season is chosen.
 */
const useStyles = formStyles((isDesktop) => ({
  list: { gap: 28 },
  season: { minHeight: 44, justifyContent: 'center', borderBottomWidth: 3 },
  title: { fontSize: isDesktop ? 18 : 15 },
}));
