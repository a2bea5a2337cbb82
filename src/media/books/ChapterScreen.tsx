/*
 * Opens a book in a hosted web page that serves as its reader. The record is loaded, the first
 * readable one is kept, and `readerRecord` turns it into what the reader takes, which is posted
 * once the page has loaded. A book that may not be read is replaced by its own screen. Until one
 * of these is settled, grey lines stand in for the text.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Icon } from '../../component/UI/icon/Icon';
import { HostedPage, type WebPage } from '../../component/UI/page/HostedPage';
import { Notice } from '../../component/UI/page/Notice';
import { Loading } from '../../component/UI/shape/Loading';
import { Shape } from '../../component/UI/shape/Shape';
import { Touchable } from '../../component/UI/Touchable';
import { useRecord } from '../../core/data/useRecord';
import { useEdges } from '../../core/hooks/edges';
import { useHideBottomBar, useHideStatusBar } from '../../core/hooks/ThemeHooks';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { useAppNavigation, useRouteParams, useScreenTitle } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { getBookReader } from '../hostedApps';
import { book } from '../queries';
import { readerRecord, type ReaderRecord } from './bookChapters';

/** A book in the hosted reader, open at one of its chapters. */
export default function ChapterScreen() {
  // Only the book's id is the key below: another chapter of the same book keeps the component and
  // its loaded record, and just makes a new reader record.
  const { id = '', title = '', chapter } = useRouteParams('chapter');
  // Another book begins anew.
  return <Chapter key={id} id={id} title={title} chapter={chapter} />;
}

/**
 * Decides between reader, notice and waiting lines, and sends the viewer away from a locked book.
 */
function Chapter({ id, title, chapter }: { id: string; title: string; chapter?: string }) {
  const navigation = useAppNavigation();
  const { top } = useEdges();
  const { data, state, isWhole, again } = useRecord(book(id));
  useHideBottomBar();
  useHideStatusBar();
  useScreenTitle(data?.title);

  // Whoever may not read the book meets its own page, where it can be bought.
  const isLocked = isWhole && Boolean(data) && !data?.playable;
  // Replacing leaves no locked chapter in the history; otherwise going back would land here and be
  // sent on again. It waits for `isWhole`, since a record that is not whole can't yet say that the
  // book is locked.
  useEffect(() => {
    if (isLocked) navigation.replace(RouteNames.BOOK, { id, title });
  }, [isLocked, navigation, id, title]);

  // Read again behind the page, the same book is another record; the reader would turn back to where it began.
  const pages = data?.playable && data.content?.length ? data : undefined;
  // Keeps the first record that is playable and has chapters, and later ones don't take its place.
  const [opened, setOpened] = useState(pages);
  // Set while drawing, which React allows for a component's own state; the check for `opened`
  // keeps it from repeating endlessly.
  if (!opened && pages) setOpened(pages);
  // With `opened` fixed, the result stays the same object until the chapter changes.
  const reader = useMemo(
    () => (opened ? readerRecord(opened, chapter, PlatformUtility.isWeb() ? 'web' : 'mobile') : undefined),
    [opened, chapter],
  );

  // An open book stays in view even if a later reading fails, because the reader is asked about
  // first. The notice is for a failed reading or a whole record without pages. A locked book
  // otherwise falls through to the waiting lines for the moment until it is replaced.
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View style={styles.bar}>
        <Touchable accessibilityLabel="Go back" onPress={() => NavigationUtility.goBack(navigation)} style={styles.back}>
          <Icon iconType="Ionicons" iconName="arrow-back" size={32} color="#000000" />
        </Touchable>
      </View>
      {reader && !isLocked ? (
        <BookReader reader={reader} title={data?.title} />
      ) : state === 'failed' || (isWhole && !isLocked) ? (
        <View style={styles.failed}>
          <Notice onDark text="No Content Available" retry={again} />
        </View>
      ) : (
        <Loading style={styles.waiting}>
          {LINES.map((width, line) => (
            <Shape key={line} style={[styles.line, { width }]} />
          ))}
        </Loading>
      )}
    </View>
  );
}

/** Of a page that is not there yet. */
const LINES = ['92%', '100%', '96%', '60%', '98%', '94%', '100%', '40%'] as const;

/**
 * Handed to the hosted page as a script: it fits the layout to the width of the device and holds
 * the zoom at 1.
 */
const VIEWPORT = `var view = document.createElement('meta');
view.name = 'viewport';
view.content = 'width=device-width, initial-scale=1.0, maximum-scale=1.0, user-scalable=no';
document.head.appendChild(view);`;

/**
 * Kept outside the component, so each draw passes the same object.
 */
const SETTINGS = { showsVerticalScrollIndicator: false };

/**
 * Shows the page and hands it the book by a message, through the ref, as only the place in the
 * book is part of the address.
 */
function BookReader({ reader, title }: { reader: ReaderRecord; title?: string }) {
  const page = useRef<WebPage>(null);
  const place = getBookReader();
  // Without a known reader there is no address. An index of 5 adds "page=5"; 0 or none adds
  // nothing, and the page is then not told where to open.
  const address = place && `${place}?fullscreen=false&${reader.index ? `page=${reader.index}` : ''}`;
  return (
    <HostedPage
      ref={page}
      address={address}
      title={title}
      backgroundColor="#ffffff"
      settings={SETTINGS}
      script={VIEWPORT}
      // The pages of a book that was paid for go to the reader's own page alone.
      onLoad={() => page.current?.post(reader)}
    />
  );
}

/**
 * The colours are fixed instead of taken from the theme; only the failed state is black, to go
 * with the notice's `onDark`.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#ffffff' },
  bar: { height: 52, justifyContent: 'center', backgroundColor: '#ffffff' },
  back: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  failed: { flex: 1, backgroundColor: '#000000' },
  waiting: { flex: 1, width: '100%', maxWidth: 640, alignSelf: 'center', gap: 16, padding: 24 },
  // Paper is white under every theme.
  line: { height: 14, borderRadius: 6, backgroundColor: '#00000014' },
});
