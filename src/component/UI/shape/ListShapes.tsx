import { useMeasures } from '../../../core/form';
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
export function ListShapes({ height, gap = 12 }: Props) {
  const { edge, right } = useMeasures();
  return (
    <Loading style={{ flex: 1, gap, paddingVertical: gap, paddingLeft: edge, paddingRight: right }}>
      {ENTRIES.map((entry) => (
        <Shape key={entry} style={{ height }} />
      ))}
    </Loading>
  );
}
