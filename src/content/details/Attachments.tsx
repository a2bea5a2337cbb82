/*
 * Shows a button that opens a sheet with an item's documents, and hands a pressed one to the
 * platform to open. A press goes through `previewFile`, which checks the address, takes a lock,
 * opens the file under a cleaned name, closes the sheet and frees the lock after a rest. Failures
 * end in a toast, so nothing is thrown back at the press.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { outsideAddress } from '../../base/outsideAddress';
import { Toast } from '../../base/Toast';
import { Icon } from '../../component/UI/icon/Icon';
import { ActionSheet } from '../../component/UI/sheet/ActionSheet';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useIconColour, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { documents } from '../../platform/documents';
import type { Attachment } from '../../services/records';
import { attachmentName, extensionOf, safeFileName } from './attachmentName';
import { FileIcon } from './FileIcon';

/** How long a file that was opened keeps the next one waiting. */
const REST = 2000;

/** The documents that belong to an item. */
export function Attachments({ attachments }: { attachments?: Attachment[] }) {
  // `||` rather than `??`, so an alias left empty also falls back to "Attachments".
  const title = useThemeConfig().alias.attachment || 'Attachments';
  const { textColor, primaryColor } = useColorPalette();
  const iconColor = useIconColour();
  // The sheet is painted in `primaryColor`, so its text needs a colour that can be read on that,
  // while the button outside keeps the page's own colours.
  const onSheet = readableOn(primaryColor, textColor, SMALL_TEXT_CONTRAST);
  const [open, setOpen] = useState(false);
  // A ref, because the lock must hold at once: two quick presses may come before a render, and
  // both would still see the old state.
  const isBusy = useRef(false);
  // Stands after the hooks, as React needs the same hooks to run in each render, even when the
  // list becomes empty later.
  if (!attachments?.length) return null;

  const previewFile = async (url: string) => {
    // Without a usable address the press ends here, before the lock is taken, so the other rows
    // stay free.
    const address = outsideAddress(url);
    if (isBusy.current || !address) return;
    isBusy.current = true;
    const close = () => setOpen(false);
    try {
      // `close` is handed over so that the sheet can go while the file is still being opened. A
      // falsy result and a thrown error get different messages.
      if (!(await documents.open(address, safeFileName(url), close))) Toast.showWarning('Failed to download the file');
    } catch {
      Toast.showWarning('You may not have a proper app for viewing this content');
    }
    // Closes after failures as well; if it was closed before, setting false again changes nothing.
    close();
    // The rest counts from the end of the attempt: with 2000 ms, a press 1500 ms later is dropped
    // and one after 2500 ms is taken.
    setTimeout(() => (isBusy.current = false), REST);
  };

  return (
    <>
      <Touchable onPress={() => setOpen(true)} style={[styles.button, { borderColor: textColor }]}>
        <Icon iconType="Entypo" iconName="attachment" size={20} color={iconColor} />
        <Text style={{ fontSize: 15, color: iconColor }}>{title}</Text>
      </Touchable>
      <ActionSheet
        visible={open}
        label={title}
        closeHandler={() => setOpen(false)}
        actionSheetBgColor="#00000080"
        actionSheetStyle={[styles.sheet, { backgroundColor: primaryColor }]}
        renderItem={() => (
          <>
            <Text style={[styles.heading, { color: onSheet }]}>{title}</Text>
            <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
              {attachments.map(({ _id, url }) => (
                <Touchable key={_id ?? url} onPress={() => void previewFile(url)} style={[styles.row, { borderColor: onSheet }]}>
                  <View style={styles.tile}>
                    <FileIcon extension={extensionOf(url)} />
                  </View>
                  <Text numberOfLines={2} style={[styles.name, { color: onSheet }]}>
                    {attachmentName(url)}
                  </Text>
                  <Icon iconType="MaterialCommunityIcons" iconName="download" size={25} color={onSheet} />
                </Touchable>
              ))}
            </ScrollView>
          </>
        )}
      />
    </>
  );
}

/**
 * The tile is black because `FileIcon` draws in white, whatever the theme. The list stops at 250
 * and scrolls from there.
 */
const styles = StyleSheet.create({
  button: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 22,
  },
  sheet: { width: '100%', padding: 16, borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  heading: { marginBottom: 12, fontSize: 20, textAlign: 'center' },
  list: { maxHeight: 250 },
  rows: { width: '100%', maxWidth: 560, alignSelf: 'center', gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10, borderWidth: 1, borderRadius: 8 },
  tile: { padding: 8, borderRadius: 6, backgroundColor: '#000000' },
  name: { flex: 1, minWidth: 0, fontSize: 15 },
});
