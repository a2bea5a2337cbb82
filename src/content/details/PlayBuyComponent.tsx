import { memo } from 'react';
import { View } from 'react-native';
import { PlayButton } from '../buttons/PlayButton';

/** The place of the play button in a banner. */
export const PlayBuyComponent = memo(function PlayBuyComponent(props: Parameters<typeof PlayButton>[0]) {
  return (
    <View style={{ width: '100%', alignItems: 'center' }}>
      <PlayButton {...props} />
    </View>
  );
});
