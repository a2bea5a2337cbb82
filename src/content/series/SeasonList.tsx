import { ScrollView, StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Text } from '../../component/UI';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import type { Season } from '../../services/records';

export interface SeasonChoiceProps {
  seasons: Season[];
  activeSeasonNumber: number;
  changeSeason: (index: number) => void;
}

export const seasonTitle = ({ title, name }: Season, index: number) => title || name || `Season ${index + 1}`;

/** The seasons beside each other, where there is room. */
export function SeasonList({ seasons, activeSeasonNumber, changeSeason }: SeasonChoiceProps) {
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
              <Text bold style={[styles.title, !isActive && { opacity: 0.5 }]}>
                {seasonTitle(season, index)}
              </Text>
            </Touchable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 28 },
  season: { minHeight: 44, justifyContent: 'center', borderBottomWidth: 3 },
  title: { fontSize: PlatformUtility.isDesktopWeb() ? 18 : 15 },
});
