import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';
import { formStyles, useIsDesktop } from '../../core/form';
import { Text } from '../../core/text/Text';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { useAppNavigation } from '../../routes/navigation';
import { Portrait } from '../../rows/people/Portrait';
import { videoGrid } from './useVideoRows';

/** The way back from a person's page. */
export function CreatorHeader() {
  const styles = useStyles();
  const navigation = useAppNavigation();
  return (
    <View style={styles.header}>
      <Touchable accessibilityLabel="Go back" small onPress={() => NavigationUtility.goBack(navigation)} style={styles.back}>
        <Icon iconType="SimpleLineIcons" iconName="arrow-left" size={18} color="#F0F0F0" />
      </Touchable>
    </View>
  );
}

interface Props {
  picture?: string;
  name?: string;
  /** Beside the picture, below the name. */
  children?: ReactNode;
  /** At the end of the row on a phone, below the words on a desktop. */
  action?: ReactNode;
}

/** Whose page it is. */
export function PersonHead({ picture, name, children, action }: Props) {
  const styles = useStyles();
  const isDesktop = useIsDesktop();
  return (
    <View style={styles.row}>
      <Portrait image={picture} size={styles.picture.width / 2} style={styles.picture} />
      <View style={styles.words}>
        <Text bold accessibilityRole="header" numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        {children}
        {isDesktop && action && <View style={styles.below}>{action}</View>}
      </View>
      {!isDesktop && action}
    </View>
  );
}

const useStyles = formStyles((isDesktop) => ({
  header: { paddingHorizontal: videoGrid(isDesktop).edge, paddingTop: 12, paddingBottom: 8 },
  back: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: isDesktop ? 24 : 12, paddingHorizontal: videoGrid(isDesktop).edge, paddingVertical: 8 },
  picture: isDesktop ? { width: 128, height: 128, borderRadius: 64 } : { width: 72, height: 72, borderRadius: 36 },
  words: { flex: 1, gap: isDesktop ? 6 : 2, alignItems: 'flex-start' },
  name: { fontSize: isDesktop ? 30 : 18 },
  below: { marginTop: 8 },
}));
