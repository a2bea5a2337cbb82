import { Loading } from './Loading';
import { Shape } from './Shape';

interface Props {
  /** How high one entry is. */
  height: number;
  gap?: number;
}

/** More than a window shows. */
const ENTRIES = Array.from({ length: 10 }, (_none, index) => index);

/** The quiet shapes of entries under each other, where a list will stand. */
export const ListShapes = ({ height, gap = 12 }: Props) => (
  <Loading style={{ flex: 1, gap, padding: gap }}>
    {ENTRIES.map((entry) => (
      <Shape key={entry} style={{ height }} />
    ))}
  </Loading>
);
