/*
 * Turns an item and the switches of its row into the lines of text to be drawn for it. Candidates
 * are listed in their final order with a switch and a text each, then one pass drops those that
 * are off or empty.
 */
import type { TextStyle } from 'react-native';
import { formatDuration } from '../../core/utilities/formatDuration';
import { capitalize } from '../../core/utilities/letterCase';
import type { ContentRecord, PlaylistRecord } from '../../services/records';

/**
 * The names are those of the playlist record, so a whole playlist can be passed as the switches.
 */
export type DetailSwitches = Pick<PlaylistRecord, 'showName' | 'showDescription' | 'showGenre' | 'showTime'>;

export interface DetailLine {
  label: string;
  text: string;
  bold?: boolean;
  quiet?: boolean;
  lines: number;
  style: TextStyle;
}

/** Between the genres of an item. */
export const GENRE_DOT = ' ᐧ ';

/** What is written under a card, from top to bottom: what the row shows and the item has. */
export function detailLines(item: ContentRecord, shown: DetailSwitches, numOfLinesForTitle = 2): DetailLine[] {
  // A series name goes before the item's own title. A news item uses its summary alone: without
  // one it gets no description line, even if it has a description.
  const all: (Omit<DetailLine, 'text'> & { on?: boolean; text?: string })[] = [
    {
      label: 'Video title',
      on: shown.showName,
      text: item.seriesName || item.title,
      bold: true,
      lines: numOfLinesForTitle,
      style: { fontSize: 12, lineHeight: 16 },
    },
    {
      label: 'Video description',
      on: shown.showDescription,
      text: item.isNews ? item.newsSummary : item.description,
      quiet: true,
      lines: 3,
      style: { fontSize: 10, fontWeight: '400', lineHeight: 13 },
    },
    {
      label: 'Video genres',
      on: shown.showGenre,
      text: item.genres?.join(GENRE_DOT),
      lines: 2,
      style: { fontSize: 11, fontWeight: '500' },
    },
    {
      label: 'Video duration',
      on: shown.showTime,
      text: formatDuration(item.videoMetadata?.duration),
      lines: 2,
      style: { fontSize: 11, fontWeight: '500' },
    },
  ];
  // The switch is taken out here, so it never reaches the caller. With the name and genres on, a
  // title and an empty genre list, the join gives an empty text and only the title line is left.
  // Genres are joined before they are capitalized, as one text.
  return all.flatMap(({ on, text, ...line }) => (on && text ? [{ ...line, text: capitalize(text) }] : []));
}
