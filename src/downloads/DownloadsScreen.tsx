/*
 * Shows the list that the downloads store holds and passes the viewer's wishes back to it. A card
 * either plays its film or sets the chosen id, and that id opens the sheet of options for the
 * film. Removing goes through the store, whose new list then redraws the screen. Nothing about a
 * film is copied into the screen's own state, so cards and sheet follow the store while a transfer
 * runs.
 */
import { useCallback, useEffect, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../base/colours';
import { Toast } from '../base/Toast';
import { Column } from '../component/UI/Column';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { Icon } from '../component/UI/icon/Icon';
import { Notice } from '../component/UI/page/Notice';
import { ActionSheet } from '../component/UI/sheet/ActionSheet';
import { Touchable } from '../component/UI/Touchable';
import { useMeasures } from '../core/form';
import { useColorPalette, useNavigate } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { getContentId } from '../core/utilities/contentKey';
import { ContentUtility } from '../core/utilities/ContentUtility';
import { StringUtility } from '../core/utilities/StringUtility';
import { useAppNavigation } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import { DownloadCard } from './DownloadCard';
import { addressOfDownload, downloads, useDownloads } from './downloads';
import type { DownloadItem } from './DownloadStore';

/** Plays what is on the phone from there, and everything else as any film. */
function usePlayDownload() {
  const navigate = useNavigate();
  return useCallback(
    async (item: DownloadItem) => {
      const { contentId, video } = item;
      const route = { id: getContentId(contentId, 'video', contentId), title: ContentUtility.getContentUrlTitle(video) };
      // Asked at each press, not kept: the same film may have been streamed a moment ago and be on
      // the phone now.
      const offlineVideoUri = await addressOfDownload(contentId);
      // With a file at hand only its address goes along. Otherwise the player gets the page
      // address and the whole record, as for a film that is still queued.
      navigate(
        RouteNames.PLAYER,
        offlineVideoUri ? { ...route, offlineVideoUri } : { ...route, contentUrl: video.webhookResponse?.playerUrl, video },
      );
    },
    [navigate],
  );
}

/** The films that the viewer has taken along. */
export default function DownloadsScreen() {
  const { edge, right, down } = useMeasures();
  const navigation = useAppNavigation();
  // The whole state is selected, so each new percentage draws the screen again.
  const { downloadsList, currentlyDownloadingId, progress } = useDownloads((state) => state);
  const [chosenId, setChosenId] = useState<string>();
  const play = usePlayDownload();

  // Coming into focus runs the store's reload, which also checks whose list it is and takes up
  // waiting films. What addListener returns is handed to React as the clean-up, so the listener
  // goes with the screen.
  useEffect(() => {
    // Some may have expired since.
    const freshen = () => void downloads.reload();
    return navigation.addListener('focus', freshen);
  }, [navigation]);

  // Only the film on its way is given a percentage. One that is marked as downloading but was
  // interrupted gets undefined and so reads as queued. The sheet's film is looked up by id on
  // every draw: its options change when the download completes, and the sheet vanishes when the
  // film leaves the list.
  return (
    <LinearGradientWidget>
      <Column>
        <ScreenHeader title="Downloads" />
        <FlatList
          data={downloadsList}
          keyExtractor={({ contentId }) => contentId}
          contentContainerStyle={[styles.list, { gap: down, paddingLeft: edge, paddingRight: right }]}
          ListEmptyComponent={
            <Notice text="No Videos Found" detail="Films that you download wait here, to be watched without a connection." leadsHome />
          }
          renderItem={({ item }) => (
            <DownloadCard
              item={item}
              progress={item.contentId === currentlyDownloadingId ? progress : undefined}
              onPlay={play}
              onOptions={setChosenId}
            />
          )}
        />
        <Options
          item={downloadsList.find(({ contentId }) => contentId === chosenId)}
          onPlay={play}
          onClose={() => setChosenId(undefined)}
        />
      </Column>
    </LinearGradientWidget>
  );
}

/**
 * Without an item the sheet is closed; there is no separate flag for it.
 */
interface OptionsProps {
  item?: DownloadItem;
  onPlay: (item: DownloadItem) => void;
  onClose: () => void;
}

/** What can be done with one of them. */
function Options({ item, onPlay, onClose }: OptionsProps) {
  const { primaryColor } = useColorPalette();
  const color = readableOn(primaryColor, '#ffffff', SMALL_TEXT_CONTRAST);
  // Stands after the hook above, since React needs the same hooks in the same order on every draw,
  // with or without an item.
  if (!item) return null;

  // The sheet closes first, as the store may have to wait for other work and for a running
  // transfer to end. The item is still at hand here after that. The farewell comes only once the
  // removal has succeeded; a rejected one skips it.
  const remove = async (farewell?: string) => {
    onClose();
    await downloads.remove(item.contentId);
    if (farewell) Toast.showWarning(farewell);
  };
  const play = () => {
    onClose();
    onPlay(item);
  };
  // Queued and downloading films share the one choice, because the store's remove ends a running
  // transfer as well as deleting files. It gives no farewell.
  const options =
    item.downloadingStatus === 'downloaded'
      ? [
          { label: 'Play Video', glyph: 'play-circle-filled', press: play },
          { label: 'Delete download', glyph: 'delete', press: () => void remove('Video deleted') },
        ]
      : [{ label: 'Cancel', glyph: 'cancel', press: () => void remove() }];

  // Always visible while it is drawn: opening and closing is done by the early return above.
  return (
    <ActionSheet
      visible
      label={item.video.title ?? 'Download'}
      closeHandler={onClose}
      actionSheetBgColor="#00000080"
      actionSheetStyle={[styles.sheet, { backgroundColor: primaryColor }]}
      renderItem={() => (
        <>
          <Text bold numberOfLines={2} style={[styles.title, { color }]}>
            {StringUtility.capitalize(item.video.title)}
          </Text>
          {options.map(({ label, glyph, press }) => (
            <Touchable key={label} onPress={press} style={styles.option}>
              <Icon iconType="MaterialIcons" iconName={glyph} size={24} color={color} />
              <Text style={{ color, fontSize: 16 }}>{label}</Text>
            </Touchable>
          ))}
        </>
      )}
    />
  );
}

/**
 * flexGrow lets the content fill the height of the list even when there is only the notice to
 * show.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingVertical: 12 },
  sheet: { width: '100%', paddingHorizontal: 16, paddingTop: 20, paddingBottom: 28, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  title: { marginBottom: 12, fontSize: 20, lineHeight: 27, textAlign: 'center' },
  option: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 16 },
});
