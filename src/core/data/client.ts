import { focusManager, onlineManager, QueryClient, type Query } from '@tanstack/react-query';
import { AppState } from 'react-native';
import { eventBus } from '../../base/eventBus';
import { network } from '../../platform/network';
import { tabs } from '../../platform/tabs';

const hasFailed = (query: Query) => query.state.status === 'error';
const isForAll = ({ meta }: Query) => meta?.forAll === true;
const isOfViewer = (query: Query) => !isForAll(query) && !query.meta?.isLasting;

/**
 * What the app has read of the back end, for as long as somebody may want it again. The requests themselves are tried
 * again by their client; what failed for good is asked for once more when the connection or the app comes back. Whoever comes
 * back may have liked, kept or bought something elsewhere: what shows of it is read again.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      retry: false,
      // Whether there is a connection is a guess on every device: the request tells.
      networkMode: 'always',
      gcTime: 900000,
      refetchOnReconnect: (query) => hasFailed(query) && 'always',
      refetchOnWindowFocus: (query) => (hasFailed(query) || isOfViewer(query) ? 'always' : true),
    },
  },
});

focusManager.setEventListener((setFocused) => {
  const subscription = AppState.addEventListener('change', (state) => setFocused(state === 'active'));
  return () => subscription.remove();
});
onlineManager.setEventListener((setOnline) => network.watch(setOnline));
// Only then does it hear of them.
queryClient.mount();

/** The back end has a change of the viewer's own. A tab that shows beside this one reads it as if they had come back to it. */
export const tellOtherTabs = () => tabs.tell();
tabs.hear(() => focusManager.onFocus());

/** What a record says of its viewer, and not of the thing. */
const OF_THE_VIEWER = new Set(['currentTime', 'videosCurrentTime', 'isAddedToWatchLater', 'isSubscribed']);

function withoutViewer(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutViewer);
  if (typeof value !== 'object' || !value) return value;
  const entries = Object.entries(value).filter(([key]) => !OF_THE_VIEWER.has(key));
  return Object.fromEntries(entries.map(([key, part]) => [key, withoutViewer(part)]));
}

/** What lasts stays as it is, unless its first answer was on its way: nobody else would ask for that again. */
const isReadAgain = (query: Query) => isForAll(query) && (!query.meta?.isLasting || query.state.data === undefined);

/**
 * Nobody sees what was read for somebody else: it is read again. The catalogue goes on showing meanwhile, and a film goes
 * on playing.
 */
async function forget() {
  void queryClient.resetQueries({ predicate: (query) => !isForAll(query) });
  // An answer that is on its way is still for the one before.
  await queryClient.cancelQueries({ predicate: isForAll });
  queryClient.setQueriesData({ predicate: isForAll }, withoutViewer);
  await queryClient.invalidateQueries({ predicate: isReadAgain });
}
eventBus.on('LOGIN', () => void forget());
eventBus.on('LOGOUT', () => void forget());
