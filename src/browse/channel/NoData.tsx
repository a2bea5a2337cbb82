import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { Text } from '../../core/text/Text';

/** In place of the rows of a channel that has none, or could not be loaded. */
export function NoData() {
  const { height = 0 } = useDimensionsContext() ?? {};
  return (
    <Text bold style={{ alignSelf: 'center', marginTop: height / 2.5, fontSize: 30, textAlign: 'center' }}>
      No Data Available
    </Text>
  );
}
