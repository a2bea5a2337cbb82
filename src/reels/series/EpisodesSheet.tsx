/*
 * Lists the episodes in a sheet, with a row of tabs above that scroll to the start of a range. It
 * opens with the current episode in the middle and its tab marked. A press on a row gives the
 * index to the parent, which closes the sheet and moves the pager. The list is told the place of
 * each row by arithmetic, so it can jump to rows that it has not drawn yet.
 */
import { useRef, useState } from 'react';
import { FlatList, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { shorten } from '../../base/shorten';
import { Icon } from '../../component/UI/icon/Icon';
import { SheetHandle } from '../../component/UI/sheet/SheetHandle';
import { Touchable } from '../../component/UI/Touchable';
import { Text } from '../../core/text/Text';
import type { ContentRecord } from '../../services/records';
import { UprightSheet } from '../upright/UprightSheet';
import { rangeAt, rangesOf } from './episodes';

interface Props {
  episodes: readonly ContentRecord[];
  /**
   * Counts from 0, like the index given to `onChoose`.
   */
  current: number;
  onClose: () => void;
  onChoose: (index: number) => void;
}

/**
 * Full height of a row: 52 of its own and a margin of 4 above and below. `rowAt` reckons with it,
 * so other margins in the style would make jumps land beside their row.
 */
const ROW = 60;
const MOST = 20;
/**
 * Index 20 starts at 60 * 20 = 1200.
 */
const rowAt = (_data: unknown, index: number) => ({ length: ROW, offset: ROW * index, index });

/** All episodes of a series, with tabs that lead to every twentieth of a long one. */
export function EpisodesSheet({ episodes, current, onClose, onChoose }: Props) {
  const { height } = useWindowDimensions();
  const list = useRef<FlatList>(null);
  // Follows presses on the tabs, not scrolling by hand.
  const [tab, setTab] = useState(rangeAt(current));
  // `onLayout` runs again when the list changes its size, as when a phone is turned, and brings
  // the current episode back to the middle. The lock needs `playable` to be exactly false; a
  // record without the field shows none. Locked rows can be pressed like the others.
  return (
    <UprightSheet label="Episodes" height={height * 0.6} onClose={onClose}>
      <SheetHandle onPull={onClose} />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.tabs} contentContainerStyle={styles.tabRow}>
        {rangesOf(episodes.length).map(({ from, to }, index) => (
          <Touchable
            key={from}
            accessibilityRole="tab"
            aria-selected={index === tab}
            onPress={() => {
              setTab(index);
              // `from` counts from 1: the tab 21-40 scrolls to index 20.
              list.current?.scrollToIndex({ index: from - 1 });
            }}
            style={[styles.tab, index === tab && styles.chosen]}
          >
            <Text style={styles.text}>
              {from}-{to}
            </Text>
          </Touchable>
        ))}
      </ScrollView>
      <FlatList
        ref={list}
        data={episodes}
        keyExtractor={({ _id }) => _id}
        getItemLayout={rowAt}
        onLayout={() => list.current?.scrollToIndex({ index: current, viewPosition: 0.5, animated: false })}
        showsVerticalScrollIndicator={false}
        style={styles.list}
        renderItem={({ item, index }) => (
          <Touchable
            aria-current={index === current}
            onPress={() => onChoose(index)}
            style={[styles.row, index === current && styles.chosen]}
          >
            <Icon iconType="Octicons" iconName="device-camera-video" size={16} color="#ffffff" />
            <Text numberOfLines={1} style={styles.name}>
              Episode {index + 1} : {shorten(item.title ?? '', MOST)}
            </Text>
            {item.playable === false && <Icon iconType="Feather" iconName="lock" size={16} color="#ffffff" accessibilityLabel="Locked" />}
          </Touchable>
        )}
      />
    </UprightSheet>
  );
}

/**
 * The transparent border keeps tabs and rows in place when `chosen` colours it.
 */
const styles = StyleSheet.create({
  tabs: { flexGrow: 0, flexShrink: 0 },
  tabRow: { gap: 12, paddingHorizontal: 16, paddingBottom: 12 },
  tab: {
    width: 96,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
  list: { flex: 1 },
  text: { color: '#ffffff', fontSize: 16 },
  chosen: { borderColor: '#ffffff' },
  // With its margins as high as `ROW`.
  row: {
    height: ROW - 8,
    marginVertical: 4,
    marginHorizontal: 16,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: 10,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
  name: { flex: 1, color: '#ffffff', fontSize: 15 },
});
