import { focusManager, onlineManager, QueryClient, type Query } from '@tanstack/react-query';
import { AppState } from 'react-native';
import { eventBus } from '../../base/eventBus';
import { network } from '../../platform/network';

const hasFailed = (query: Query) => query.state.status === 'error';

/**
 * What the app has read of the back end, for as long as somebody may want it again. The requests themselves are tried
 * again by their client; what failed for good is asked for once more when the connection or the app comes back.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      retry: false,
      // Whether there is a connection is a guess on every device: the request tells.
      networkMode: 'always',
      gcTime: 900000,
      refetchOnReconnect: (query) => hasFailed(query) && 'always',
      refetchOnWindowFocus: (query) => hasFailed(query) && 'always',
    },
  },
});

focusManager.setEventListener((setFocused) => {
  const subscription = AppState.addEventListener('change', (state) => setFocused(state === 'active'));
  return () => subscription.remove();
});
onlineManager.setEventListener((setOnline) => network.watch(setOnline));

/** Nobody sees what was read for somebody else. What shows now is read again. */
const forget = () => void queryClient.resetQueries();
eventBus.on('LOGIN', forget);
eventBus.on('LOGOUT', forget);
