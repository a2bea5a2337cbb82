/*
 * Answers for titles: searching, opening, playing, rating and uploading them, and the polls beside
 * them. Handlers pick records out of call.state and mostly pass their ids to call.library.cards,
 * which builds what is sent. itemOf leads from the id in the path to a content record, and mediaOf
 * builds on it with the check for a purchase. Ratings and uploads are kept in lists of their own
 * in the state, while the patch route changes the content record itself.
 */
import type { Call } from '../http/call';
import { found, refused, RequestError } from '../http/reply';
import type { Routes } from '../http/router';
import { mayPlay, packagesThatOpen } from '../library/access';
import { withPerson } from '../library/details';
import { withKey } from '../library/playKeys';
import { newId } from '../newId';
import { bestFirst, fit, searchContent } from '../library/search';
import type { SeedContent } from '../seed';
import { mostAdded } from '../state';
import { highestRated } from '../library/viewerLists';
import { detailsReply } from './zemblo';

function itemOf(call: Call): SeedContent {
  return found(call.state.find('content', call.params.id));
}

/** An address of a title's own file goes only to those who may play it. */
function mediaOf(call: Call): NonNullable<SeedContent['webhookResponse']> & { file?: string } {
  const item = itemOf(call);
  // Asks about the title that soldTitle gives for the item, not the item itself. This has to stay
  // ahead of the lines that gather addresses.
  if (!mayPlay(call.state, call.library.viewer, call.library.soldTitle(item))) throw new RequestError(403, 'This has to be bought first');
  const media = item.webhookResponse ?? {};
  const accessUrl = media.accessUrl && withKey(media.accessUrl);
  // The source file comes first, then the item's videoUrl, then the access address with its key.
  // An item with only a videoUrl gets that one.
  return { ...media, accessUrl, file: media.sourceUrl ?? item.videoUrl ?? accessUrl };
}

function reels(call: Call): unknown {
  // Only a status of exactly 0 hides a reel; one without a status is shown.
  const all = call.state.records.content.filter(({ isReel, status }) => isReel && status !== 0).map(({ _id }) => _id);
  const first = call.query.get('reelId');
  // Puts the reel that was asked for in front before the pages are cut, so r1, r2, r3 becomes r3,
  // r1, r2. Later pages need the same reelId: in pages of two, leaving it out for the second would
  // bring r3 again and miss r2.
  const ordered = first && all.includes(first) ? [first, ...all.filter((id) => id !== first)] : all;
  return call.library.cards(call.page(ordered, 'pageNum', 'pageSize', 5));
}

function search(call: Call): unknown {
  // Audios win when both flags are true, and videos are the answer when neither is.
  const kind = call.query.get('audios') === 'true' ? 'audios' : call.query.get('news') === 'true' ? 'news' : 'videos';
  const results = searchContent(call.library, call.query.get('search') ?? '', kind, call.query.get('genres') ?? undefined);
  const ids = results.map(({ _id }) => _id);
  // Without a pageSize in the query all results go out at once, and pageNum has no effect.
  return call.library.cards(call.query.has('pageSize') ? call.page(ids, 'pageNum', 'pageSize', 18) : ids);
}

function itemsNamed(call: Call): unknown {
  return call.library.cards(call.ids('videoIds'));
}

export const drives: Routes = {
  'GET drives ?search ?consumer ?videos ?audios ?news ?genres ?reels ?reelId ?userId ?pageSize ?pageNum': (call) =>
    call.query.get('reels') === 'true' ? reels(call) : search(call),
  'POST drives appId orgId userId subscriberId status type isFree title description videoUrl': (call) => {
    const user = call.user;
    if (!call.state.records.configuration.theme?.contentUploadButton) return refused('Films from viewers are not taken here');
    const videoUrl = call.text('videoUrl');
    // Compares without conversion, so the text "4" is refused as well.
    if (call.body.status !== 4) return refused('What viewers send waits until somebody has looked at it');
    if (!/^https?:\/\//.test(videoUrl)) return refused('An upload needs the address of its file');
    const upload: SeedContent = {
      _id: newId(),
      type: 'video',
      status: 4,
      title: call.text('title'),
      description: call.text('description'),
      createdAt: new Date().toISOString(),
      webhookResponse: { sourceUrl: videoUrl },
    };
    // The newest upload leads, and the limit holds for all viewers together, so the oldest one
    // drops out whoever sent it. Uploads stay apart from the content records, which keeps them out
    // of the lists made from those.
    call.state.uploads = [{ userId: user._id, item: upload }, ...call.state.uploads].slice(0, mostAdded);
    return call.library.item(upload);
  },

  'GET drives/languages': ({ state }) => state.records.languages,
  'GET drives/switchers': ({ state }) => state.records.switchers,
  'GET drives/cities': ({ state }) => state.records.cities,

  'GET drives/casts': ({ state }) => state.records.casts,
  'GET drives/casts/search ?name': ({ state, query }) => bestFirst(state.records.casts, ({ name }) => fit(query.get('name') ?? '', name)),
  'GET drives/:id/casts': (call) => call.library.people(itemOf(call).casts ?? []),
  'GET drives/:id/casts/:castId': ({ state, params }) => found(state.find('casts', params.castId)),

  'GET drives/rating ?driveId ?userId': (call) => {
    const user = call.self(call.query.get('userId'));
    const own = call.state.ratings.find(({ userId, contentId }) => userId === user._id && contentId === call.query.get('driveId'));
    // A viewer who hasn't rated the title gets undefined here, not a rating of 0.
    return own && { rating: own.rating };
  },
  'POST drives/rating rating userId appId driveId': (call) => {
    const user = call.self(call.body.userId);
    const contentId = call.text('driveId');
    const rating = Number(call.body.rating);
    // Asked this way round, the test also refuses NaN, which Number makes of a missing rating.
    // Parts of a star such as 4.5 pass.
    if (!(rating >= 0 && rating <= 5)) return refused('A rating goes from 0 to 5 stars');
    // Series can be rated as well as single items, so both are searched before anything is stored.
    found(call.state.find('content', contentId) ?? call.state.find('series', contentId));
    // Leaves one rating for each viewer and title: a 3 followed by a 5 keeps only the 5. The total
    // below is asked for afterwards, so it takes in the new one.
    const others = call.state.ratings.filter((each) => each.userId !== user._id || each.contentId !== contentId);
    call.state.ratings = [...others, { userId: user._id, contentId, rating }];
    return { totalRating: call.state.totalRating(contentId), rating: { rating } };
  },

  'GET drives/shortreels/series/search ?search ?pageSize ?pageNumber': (call) => {
    const short = call.state.records.series.filter(({ isShortReel }) => isShortReel);
    // This local name hides the imported found for the rest of the handler.
    const found = bestFirst(short, ({ title }) => fit(call.query.get('search') ?? '', title)).map(({ _id }) => _id);
    return call.library.cards(call.page(found, 'pageNumber', 'pageSize', 18));
  },
  'GET drives/shortreels/episodes/:seriesId ?selectedFields': (call) =>
    call.library.series(found(call.state.find('series', call.params.seriesId))).videos,
  'GET drives/shortreels/getEpisodesbyEpisodeId/:id': (call) => {
    const id = call.params.id!;
    // The path names an episode, and its parent leads to the series that holds it.
    const kept = found(call.state.find('series', call.library.parentOf(id)));
    const { seasons: _seasons, videos, ...series } = call.library.series(kept);
    // Joins the seasons in their order, so the first episode of season two follows the last of
    // season one.
    const episodes = call.library.cards(kept.seasons.flatMap(({ content }) => content));
    // An episode that isn't among the cards gives -1, which becomes 0 and so selects the first.
    return {
      series,
      episodes: videos ?? episodes,
      selectedIndex: Math.max(
        0,
        episodes.findIndex(({ _id }) => _id === id),
      ),
    };
  },
  'GET drives/livestream/live-stream/goLive': (call) =>
    call.library.cards(call.state.records.content.filter(({ live }) => live).map(({ _id }) => _id)),

  'GET drives/package/videos/:packageId ?page ?limit ?type': (call) => {
    const type = call.query.get('type');
    const { content, series } = call.state.records;
    const items = type === 'Audio' ? [] : series;
    // Content with a parent is left out, because its series stands in the list instead. For Audio
    // no series are added.
    const opened = [...content.filter((item) => !call.library.parentOf(item._id)), ...items].filter((title) => {
      // Without a type everything passes. Any type other than Audio asks for titles that are not
      // audio.
      const isWanted = !type || (type === 'Audio') === Boolean(title.isAudio);
      return isWanted && packagesThatOpen(call.state, title).includes(call.params.packageId!);
    });
    return { videos: call.library.cards(call.page(opened, 'page', 'limit', 10, 1).map(({ _id }) => _id)) };
  },
  'GET drives/folder/packageId ?contentId': ({ state, query }) => {
    const title = state.find('content', query.get('contentId') ?? '') ?? state.find('series', query.get('contentId') ?? '');
    // An unknown title gives the same empty list as one whose folder isn't paid.
    return title?.isFolderPaid ? packagesThatOpen(state, title) : [];
  },
  'GET drives/tags/packageId ?contentId': ({ state, query }) => {
    const title = state.find('content', query.get('contentId') ?? '') ?? state.find('series', query.get('contentId') ?? '');
    // Works like the folder route but looks at isTagPaid, so a title can answer to one and not the
    // other.
    return title?.isTagPaid ? packagesThatOpen(state, title) : [];
  },

  'GET drives/videos ?castId ?creatorId ?page ?pageSize ?sortOrder': (call) => {
    const castId = call.query.get('castId');
    // A castId wins over a creatorId, and its cards go out as a plain list without pages, unlike
    // the reply below.
    if (castId) return call.library.cards(withPerson(call.library, castId).map(({ _id }) => _id));
    const creatorId = call.query.get('creatorId');
    // Without a creatorId nothing matches; otherwise items that have no creator would all count as
    // hits.
    const own = call.state.records.content.filter((item) => creatorId && item.creatorId === creatorId).map(({ _id }) => _id);
    return { videos: call.library.cards(call.page(own, 'page', 'pageSize', 10)) };
  },
  'POST drives/videos ?bulk videoIds': itemsNamed,
  'GET drives/videos/highest-rated': ({ library }) => library.cards(highestRated(library)),
  'GET drives/videos/user-uploaded ?userId ?pageNum ?pageSize': (call) => {
    const user = call.self(call.query.get('userId'));
    // Reads the uploads and not the content records, so the viewer's newest upload comes first.
    const own = call.state.uploads.filter(({ userId }) => userId === user._id);
    return call.page(own, 'pageNum', 'pageSize', 10).map(({ item }) => call.library.item(item));
  },
  'GET drives/videos/:id/src': (call) => ({ videoUrl: mediaOf(call).file }),
  'GET drives/videos/:id/media-url': (call) => {
    const media = mediaOf(call);
    return { accessUrl: media.accessUrl ?? media.file };
  },
  'GET drives/videos/:id/playable ?userId': (call) => {
    // Series have to be tried first, since itemOf looks only among content. It runs only when no
    // series has the id.
    const title = call.state.find('series', call.params.id) ?? call.library.soldTitle(itemOf(call));
    return { playable: mayPlay(call.state, call.library.viewer, title) };
  },
  'POST drives/videos/:key ?userId pageNumber pageSize search': detailsReply,

  'GET drives/:id/polls ?type': ({ state, params }) => state.records.polls.filter(({ contentId }) => contentId === params.id),
  'POST drives/:id/polls/populate ?subscriberId ?type pollIds': (call) =>
    call.state.records.polls.filter(({ _id }) => call.ids('pollIds').includes(_id)),
  'PUT drives/:id/patch videoMetadata reelViews': (call) => {
    // Any player may report these two, so they can only be filled in and counted up.
    const item = itemOf(call);
    const { duration } = (call.body.videoMetadata ?? {}) as { duration?: unknown };
    // Only the first positive duration is kept, and later reports leave it as it is.
    if (typeof duration === 'number' && duration > 0 && !item.videoMetadata?.duration) {
      item.videoMetadata = { ...item.videoMetadata, duration };
    }
    const views = item.reelViews ?? 0;
    // With 7 views stored only a report of 8 counts; 7 or 20 changes nothing, so no call can add
    // more than one.
    if (call.body.reelViews === views + 1) item.reelViews = views + 1;
    return call.library.item(item);
  },
  'GET drives/:id': (call) => call.library.withPosition(call.library.item(itemOf(call))),
};
