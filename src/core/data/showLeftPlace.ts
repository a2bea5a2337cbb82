import { queryClient } from './client';

type Marks = Record<string, object>;

/** Every record that has marks gets them, wherever it stands. */
function withMarks(value: unknown, marks: Marks): unknown {
  if (Array.isArray(value)) return value.map((entry) => withMarks(entry, marks));
  if (typeof value !== 'object' || !value) return value;
  const parts = Object.entries(value).map(([key, part]) => [key, withMarks(part, marks)]);
  const { _id } = value as { _id?: unknown };
  return { ...Object.fromEntries(parts), ...(typeof _id === 'string' && Object.hasOwn(marks, _id) && marks[_id]) };
}

/**
 * An item was left at this second. What shows of it goes on from there at once: whoever presses Play again need not wait
 * until the back end has told it.
 */
export function showLeftPlace(key: string, currentTime: number) {
  const [letter, id = '', seasonId, seriesId] = key.split('-');
  const marks: Marks = { [id]: { currentTime } };
  if (letter === 'e' && seriesId) marks[seriesId] = { currentTime, episodeId: id, seasonId };
  queryClient.setQueriesData({ predicate: ({ meta }) => meta?.showsPlace === true }, (data: unknown) => withMarks(data, marks));
}
