/*
 * Shows a bottom sheet for one track, with its cover and title on a handle and a share button
 * below. The caller owns the visibility: both the sheet and a pull on the handle report through
 * the same close handler, and nothing here hides the sheet by itself.
 */
import { StyleSheet, View } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../base/colours';
import { ActionSheet } from '../component/UI/sheet/ActionSheet';
import { SheetHandle } from '../component/UI/sheet/SheetHandle';
import { useColorPalette, useConfiguration } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { ShareButton } from '../reactions/share/ShareButton';
import type { AudioItem } from './AudioPlayer';
import { Cover } from './Cover';

interface Props {
  item: AudioItem;
  visible: boolean;
  oncloseHandler: () => void;
}

/** What else can be done with a track. */
export function MenuSheet({ item, visible, oncloseHandler }: Props) {
  const { buttonColor, textColor } = useColorPalette();
  const appName = useConfiguration()?.appName ?? '';
  // The handle appends 60 to this string as its opacity, so it has to be a six-digit hex colour:
  // #ffffff becomes #ffffff60.
  const color = readableOn(buttonColor, textColor, SMALL_TEXT_CONTRAST);
  // The order matters: title and id come after the spread so that they replace the item's own. An
  // empty title becomes the app's name, and id becomes shareId. The item itself stays unchanged,
  // and Cover still gets it as it was.
  const shared = { ...item, title: item.title || appName, id: item.shareId };
  return (
    <ActionSheet
      visible={visible}
      label={shared.title}
      closeHandler={oncloseHandler}
      actionSheetBgColor="#00000080"
      actionSheetStyle={[styles.sheet, { backgroundColor: buttonColor }]}
      renderItem={() => (
        <>
          <SheetHandle onPull={oncloseHandler} color={`${color}60`}>
            <View style={styles.heading}>
              <Cover item={item} size={45} />
              <Text bold numberOfLines={2} selectable={false} style={[styles.title, { color }]}>
                {shared.title}
              </Text>
            </View>
          </SheetHandle>
          <ShareButton isAudio isTitle contentId={item.shareId} content={shared} buttonStyles={{ backgroundColor: buttonColor }} />
        </>
      )}
    />
  );
}

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    maxWidth: 480,
    alignItems: 'flex-start',
    gap: 12,
    paddingHorizontal: 16,
    paddingBottom: 32,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flexShrink: 1, fontSize: 18 },
});
