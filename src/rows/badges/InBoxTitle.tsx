import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { hexToHsl } from '../../base/colours';
import { formStyles } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { ContentRecord } from '../../services/records';

/** The name of a genre, on its tile. */
export function InBoxTitle({ content, gradientColor }: { content: ContentRecord; gradientColor: string }) {
  const styles = useStyles();
  const { textColor } = useColorPalette();
  return (
    <View style={[StyleSheet.absoluteFill, styles.shade]}>
      <LinearGradient
        colors={[gradientColor, gradientColor, '#00000000']}
        start={{ x: 0, y: 1 }}
        end={{ x: 1, y: 0 }}
        style={styles.gradient}
      >
        <Text numberOfLines={1} style={[styles.name, { color: hexToHsl(textColor, 80) }]}>
          {content.name}
        </Text>
      </LinearGradient>
    </View>
  );
}

const useStyles = formStyles((isDesktop) => ({
  shade: { backgroundColor: '#00000099' },
  gradient: { flex: 1, justifyContent: 'flex-end', paddingHorizontal: 8, paddingBottom: 8 },
  name: { fontSize: isDesktop ? 30 : 13 },
}));
