import { eventBus } from '../../base/eventBus';

const places = new Map<string, number>();
// Nobody goes on where somebody else has stopped.
eventBus.on('LOGOUT', () => places.clear());

/** Where a film stands, in seconds: the next player of it goes on there. */
export const playerPlaces = {
  keep: (contentKey: string, seconds: number) => void places.set(contentKey, seconds),
  find: (contentKey: string) => places.get(contentKey) ?? 0,
};
