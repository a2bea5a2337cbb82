import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Window } from '../../component/UI/modal/Window';
import { BackArrow } from '../../component/UI/page/BackArrow';
import { Notice } from '../../component/UI/page/Notice';
import { Loading } from '../../component/UI/shape/Loading';
import { useRecord } from '../../core/data/useRecord';
import { formStyles, measures, useIsDesktop } from '../../core/form';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { getContentId } from '../../core/utilities/contentKey';
import { useAppNavigation } from '../../routes/navigation';
import type { CastRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import type { CardPress } from '../card/CardProps';
import { Playlist } from '../Playlist';
import { RowShape } from '../shapes/RowShape';
import { Portrait } from './Portrait';

interface Props {
  person: CastRecord;
  /** Its place among the item's people. */
  index: number;
  onPress?: CardPress;
  onClose: () => void;
}

const LONG_NAME = 20;
const LONG_TEXT = 230;

const titlesOf = ({ _id }: CastRecord) => ({
  key: ['titlesOf', _id],
  async read() {
    const key = getContentId(_id, 'video', `${_id}_cp`);
    return (await new SDKFactory().create('zemblo').getContentDetails(key))?.recommendations?.playlist;
  },
  fresh: 300000,
});

/** A person of the cast: picture, life, and everything here that they are in. */
export default function CastModal({ person, index, onPress, onClose }: Props) {
  const styles = useStyles();
  const isDesktop = useIsDesktop();
  const { height } = useWindowDimensions();
  const { backgroundColor } = useColorPalette();
  const { name, about, image } = person;
  return (
    <Window transparent visible animationType="fade" place={['castIndex', index]} onRequestClose={onClose}>
      <ScrollView style={styles.backdrop} contentContainerStyle={[styles.middle, { minHeight: height }]}>
        <SafeAreaView edges={['top']} style={[styles.panel, { backgroundColor, minHeight: isDesktop ? 0 : height }]}>
          <View>
            <Portrait image={image} size={160} style={[styles.picture, { maxHeight: height * 0.6 }]} />
            <LinearGradient colors={['#00000000', '#000000b3']} pointerEvents="none" style={styles.shade} />
            <Text bold accessibilityRole="header" style={styles.name}>
              {name.length > LONG_NAME ? `${name.slice(0, LONG_NAME)}...` : name}
            </Text>
          </View>
          {about ? <About text={about} /> : null}
          <Titles person={person} onPress={onPress} onClose={onClose} />
          <BackArrow label={`Close ${name}`} onPress={onClose} />
        </SafeAreaView>
      </ScrollView>
    </Window>
  );
}

function About({ text }: { text: string }) {
  const styles = useStyles();
  const { alias } = useThemeConfig();
  const { iconColor } = useColorPalette();
  const [isWhole, setIsWhole] = useState(false);
  const isLong = text.length > LONG_TEXT;
  const toggle = isLong ? () => setIsWhole(!isWhole) : undefined;
  return (
    <Text onPress={toggle} style={styles.about}>
      {isLong && !isWhole ? `${text.slice(0, LONG_TEXT)} ` : text}
      {isLong && (
        <Text bold accessibilityRole="button" style={{ color: iconColor }}>
          {isWhole ? ` ${alias.lessDescription || 'Less'}` : alias.moreDescription || 'More'}
        </Text>
      )}
    </Text>
  );
}

/** What the person is in. Whoever goes on from here closes the person first, so that back leads to the page. */
function Titles({ person, onPress, onClose }: Omit<Props, 'index'>) {
  const navigation = useAppNavigation();
  const { data: playlist, state, again } = useRecord(titlesOf(person));
  if (state === 'loading') {
    return (
      <Loading>
        <RowShape />
      </Loading>
    );
  }
  if (state === 'failed') return <Notice text="The titles could not be loaded." retry={again} />;
  if (!playlist?.content?.length) return null;

  const after = (go: 'push' | 'navigate') => (route: string, params?: object) => {
    onClose();
    (navigation[go] as (route: string, params?: object) => void)(route, params);
  };
  const leaving = { ...navigation, push: after('push'), navigate: after('navigate') } as typeof navigation;
  return <Playlist showMore playlist={playlist} onPress={onPress} navigation={leaving} />;
}

const useStyles = formStyles((isDesktop) => ({
  backdrop: { flex: 1, backgroundColor: 'rgba(18,18,18,0.83)' },
  middle: { alignItems: 'center', justifyContent: 'center', paddingVertical: isDesktop ? 24 : 0 },
  panel: { width: '100%', maxWidth: 680, gap: 16, paddingBottom: 24, borderRadius: isDesktop ? 16 : 0, overflow: 'hidden' },
  picture: { width: '100%', aspectRatio: 1 },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 160 },
  name: {
    position: 'absolute',
    left: measures(isDesktop).edge,
    right: measures(isDesktop).right,
    bottom: 12,
    color: '#ffffff',
    fontSize: isDesktop ? 44 : 34,
    lineHeight: isDesktop ? 54 : 42,
  },
  about: { paddingHorizontal: measures(isDesktop).edge, fontSize: 16, lineHeight: 24 },
}));
