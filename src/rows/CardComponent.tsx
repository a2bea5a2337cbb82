/*
 * Spreads a row's item, playlist and shared settings into the separate props that `Content` takes,
 * holding no state of its own.
 */
import { CardUtility } from '../core/utilities/CardUtility';
import type { ContentRecord, PlaylistRecord } from '../services/records';
import { Content } from './card/Content';
import type { RowProps } from './RowProps';

interface Props {
  item: ContentRecord;
  index: number;
  playlist: PlaylistRecord;
  row: RowProps;
}

/** One item of a row, as a card. */
export function CardComponent({ item, index, playlist, row }: Props) {
  // The position goes out twice, counted from zero and from one: the first card has `_index` 0 and
  // `contentIndex` 1. The name falls back from playlist to cast to genre only on null or
  // undefined, so an empty `playlistName` would still win.
  return (
    <Content
      content={item}
      _index={index}
      contentIndex={index + 1}
      horizontal={Boolean(playlist.showHorizontal)}
      playlistId={playlist._id}
      playlistType={playlist.type}
      playlistName={row.playlistName ?? row.castName ?? row.genre}
      playlistShowName={playlist.showName}
      playlistShowDescription={playlist.showDescription}
      playlistShowGenre={playlist.showGenre}
      playlistShowTime={playlist.showTime}
      numberOfCards={CardUtility.getNumberOfCards(playlist)}
      navigation={row.navigation}
      onPress={row.onPress}
      onLongPress={row.onLongPress}
      playIcon={row.playIcon}
      selectedContentId={row.selectedContentId}
      beforeContentNavigation={row.beforeContentNavigation}
      showProgressBar={row.showProgressBar}
      badgesShow={row.badgesShow}
      isTrailerCarousel={row.isTrailerCarousel}
      castId={row.castId}
    />
  );
}
