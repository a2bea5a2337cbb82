/*
 * Opens a small menu under an arrow and offers the download of an item there. One state value, the
 * menu's top edge, is both its position and its open flag: measuring the arrow sets it, closing
 * clears it. The entry inside takes status and progress from the download hook and turns them into
 * an icon or a percentage, with a word beside it.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../../../component/UI/icon/Icon';
import { Window } from '../../../component/UI/modal/Window';
import { Touchable } from '../../../component/UI/Touchable';
import { useThemeConfig } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { useDownload } from '../../../downloads/useDownload';
import type { ContentRecord } from '../../../services/records';

const RED = '#b3151a';

/** The arrow at the end of the play button, and the menu that it opens below. */
export function DownloadMenu({ content }: { content: ContentRecord }) {
  const { transparentStatusBar } = useThemeConfig();
  const arrow = useRef<View>(null);
  const [top, setTop] = useState<number>();
  // Compared with undefined and not tested for truth, because 0 would be a valid top edge.
  const isOpen = top !== undefined;
  const close = () => setTop(undefined);

  // The menu is placed inside a window of its own, so it needs the arrow's place on the screen,
  // and that is measured at the press since the page may have scrolled. Nothing shows until the
  // measurement answers. An arrow at y 400 that is 46 high puts the menu at 400 + 46 + 10 = 456.
  const open = () => arrow.current?.measureInWindow((_x, y, _width, height) => setTop(y + height + 10));
  return (
    <View ref={arrow} style={styles.toggle}>
      <Touchable accessibilityLabel="More" aria-expanded={isOpen} onPress={open} style={styles.arrow}>
        <Icon iconType="SimpleLineIcons" iconName={isOpen ? 'arrow-up' : 'arrow-down'} size={16} color="#ffffff" />
      </Touchable>
      <Window
        transparent
        visible={isOpen}
        label="Download"
        animationType="fade"
        statusBarTranslucent={Boolean(transparentStatusBar)}
        onRequestClose={close}
      >
        <Pressable accessibilityLabel="Close" onPress={close} style={StyleSheet.absoluteFill} />
        <View style={[styles.menu, { top }]}>
          <Download content={content} />
        </View>
      </Window>
    </View>
  );
}

function Download({ content }: { content: ContentRecord }) {
  const { status, progress = 0, press } = useDownload(content);
  const isDone = status === 'downloaded';
  // A progress of 0 still reads "Download". At 42.9 the entry shows "42%" and "Downloading...". At
  // 100 without the downloaded status the download icon is back while the words stay
  // "Downloading...".
  const isComing = !isDone && progress > 0;
  return (
    <Touchable onPress={press} style={styles.entry}>
      {isComing && progress < 100 ? (
        <Text bold style={styles.progress}>{`${Math.floor(progress)}%`}</Text>
      ) : (
        <Icon iconType="MaterialCommunityIcons" iconName={isDone ? 'check-underline' : 'download'} size={24} color={RED} />
      )}
      <Text style={styles.text}>{isDone ? 'Downloaded' : isComing ? 'Downloading...' : 'Download'}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  toggle: { width: '20%', minWidth: 44, borderLeftWidth: 2, borderLeftColor: '#ffffff' },
  arrow: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  menu: {
    position: 'absolute',
    right: 10,
    minWidth: 180,
    paddingVertical: 8,
    borderRadius: 20,
    backgroundColor: '#ffffff',
    elevation: 8,
    shadowOpacity: 0.3,
    shadowRadius: 12,
    shadowOffset: { width: 0, height: 4 },
  },
  entry: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16, paddingHorizontal: 20 },
  progress: { color: RED, fontSize: 18 },
  text: { color: '#121212', fontSize: 16 },
});
