import type { ReactNode } from 'react';
import { View } from 'react-native';
import { HeaderBack } from '../../component/UI/header/HeaderBack';
import { Shape } from '../../component/UI/shape/Shape';
import { formStyles, measures, useIsDesktop } from '../../core/form';
import { Text } from '../../core/text/Text';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { useAppNavigation } from '../../routes/navigation';
import { Portrait } from '../../rows/people/Portrait';
import type { PageName } from './columns';
import { VideosShapes } from './useVideoRows';

/** The way back from a person's page. */
export function CreatorHeader() {
  const styles = useStyles();
  const navigation = useAppNavigation();
  return (
    <View style={styles.header}>
      <HeaderBack onPress={() => NavigationUtility.goBack(navigation)} />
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
        <Text bold isScreenTitle numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        {children}
        {isDesktop && action && <View style={styles.below}>{action}</View>}
      </View>
      {!isDesktop && action}
    </View>
  );
}

/** The quiet shapes of a person's page. */
export function PersonShapes({ page }: { page: PageName }) {
  const styles = useStyles();
  const isCreator = page === 'creator';
  return (
    <>
      <CreatorHeader />
      <View style={[styles.row, isCreator && styles.creatorRow]}>
        <Shape style={styles.picture} />
        <View style={styles.words}>
          <Shape style={styles.nameShape} />
          <Shape style={styles.lineShape} />
        </View>
      </View>
      {isCreator && (
        <View style={styles.about}>
          <Shape style={styles.aboutShape} />
        </View>
      )}
      <VideosShapes page={page} />
    </>
  );
}

const useStyles = formStyles((isDesktop) => ({
  // The arrow stands in the middle of its room: on a desktop in one line with what is below it.
  header: { flexDirection: 'row', paddingLeft: isDesktop ? measures(isDesktop).edge - 8 : 0 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: isDesktop ? 24 : 12,
    paddingLeft: measures(isDesktop).edge,
    paddingRight: measures(isDesktop).right,
    paddingVertical: 8,
  },
  picture: isDesktop ? { width: 128, height: 128, borderRadius: 64 } : { width: 72, height: 72, borderRadius: 36 },
  words: { flex: 1, gap: isDesktop ? 6 : 2, alignItems: 'flex-start' },
  name: { fontSize: isDesktop ? 30 : 18 },
  below: { marginTop: 8 },
  nameShape: { width: 180, maxWidth: '100%', height: isDesktop ? 30 : 20, borderRadius: 6 },
  lineShape: { width: 120, height: 14, borderRadius: 6 },
  // As high as what is told of a creator: how many follow them, and a line about them.
  creatorRow: isDesktop ? { minHeight: 163 } : {},
  about: { height: isDesktop ? 29 : 51, justifyContent: 'flex-end', paddingHorizontal: measures(isDesktop).edge, paddingBottom: 4 },
  aboutShape: { width: 240, maxWidth: '100%', height: 14, borderRadius: 6 },
}));
