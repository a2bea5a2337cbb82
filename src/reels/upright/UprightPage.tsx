import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { formStyles, useIsDesktop } from '../../core/form';
import { Picture } from '../../platform/picture';
import type { ContentRecord } from '../../services/records';

interface Props {
  /** Its colours fill the room that the film leaves. */
  item: Pick<ContentRecord, 'blurHash'>;
  children: ReactNode;
  /** Stands beside the film on a desktop, on its edge on a phone, and stays the same when one becomes the other. */
  beside: ReactNode;
}

/** The page of an upright film: all of a phone's screen, or a frame in the middle of a desktop's window. */
export function UprightPage({ item, children, beside }: Props) {
  const styles = useStyles();
  const isDesktop = useIsDesktop();
  return (
    <View style={styles.page}>
      {PlatformUtility.isWeb() && item.blurHash?.vertical && (
        // Not the picture itself: its blur would be worked out for each frame of the film.
        <Picture uri={undefined} blurhash={item.blurHash.vertical} fit="fill" style={styles.backdrop} />
      )}
      <View style={isDesktop ? styles.frame : styles.whole}>{children}</View>
      {Boolean(beside) && (
        <View pointerEvents="box-none" style={isDesktop ? styles.beside : styles.onEdge}>
          {beside}
        </View>
      )}
    </View>
  );
}

const GAP = 24;
/** The column beside the film, also where the window is narrow. */
const BESIDE = 64;
/** How wide a desktop's frame is: as high as its page, and no wider than that leaves room for. */
export const frameWidth = (page: { width: number; height: number }) =>
  Math.min(((page.height - 2 * GAP) * 9) / 16, page.width - 2 * (GAP + BESIDE));

const FRAME_HEIGHT = 'min(100cqh, 100cqw * 16 / 9)' as '100%';

const useStyles = formStyles((isDesktop) => ({
  page: {
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    overflow: 'hidden',
    backgroundColor: '#000000',
    ...(isDesktop && ({ paddingVertical: GAP, paddingHorizontal: GAP + BESIDE, containerType: 'size' } as ViewStyle)),
  },
  whole: { flex: 1, alignSelf: 'stretch' },
  // As large as the page has room for, in both directions: what lies in its corners lies on the film.
  frame: { height: FRAME_HEIGHT, aspectRatio: 9 / 16, borderRadius: 16, overflow: 'hidden' },
  // No part of the row: the film stands in the middle.
  beside: {
    width: 0,
    height: FRAME_HEIGHT,
    paddingBottom: 16,
    justifyContent: 'flex-end',
    alignItems: 'flex-start',
    overflow: 'visible',
    left: GAP,
  },
  onEdge: { position: 'absolute', right: 8, bottom: 16 },
  backdrop: { ...StyleSheet.absoluteFill, opacity: 0.3 },
}));
