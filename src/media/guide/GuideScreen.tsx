/*
 * Shows signed-in viewers the guide: a player on top and an endless list of channels below it. One
 * state, the id of the selected channel, decides both what plays and which row is marked. The
 * present time is kept here and handed down, so that the player and the rows agree on what is on.
 * While the screen is seen, the time moves on every minute and the channels are asked for again
 * every ten; both timers stop when it is left.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { EndlessList } from '../../component/UI/page/EndlessList';
import { Notice } from '../../component/UI/page/Notice';
import { ListShapes } from '../../component/UI/shape/ListShapes';
import { useIsSeen } from '../../core/data/useIsSeen';
import { usePages } from '../../core/data/usePages';
import { formStyles } from '../../core/form';
import { useUserAuthenticated } from '../../core/hooks/ThemeHooks';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { clock } from '../../services/base/clock';
import { MediaHeader } from '../page/MediaHeader';
import { guideChannels } from '../queries';
import { ChannelRow } from './ChannelRow';
import { EpgPlayer, EpgPlayerShape } from './EpgPlayer';
import { guideSizes } from './guideSizes';

const MINUTE = 60000;
/** Programmes run late, and a day has an end. */
const NEWS_AFTER = 10 * MINUTE;

/** The present minute, while somebody looks. An answer brings the time with it, which a device may have wrong. */
function useMinute(state: string): number {
  const isSeen = useIsSeen();
  // The function itself is handed over, so React calls it for the first render only.
  const [now, setNow] = useState(clock.now);
  useEffect(() => {
    if (!isSeen) return;
    const look = () => setNow(clock.now());
    // Looks at once instead of a minute later, both on coming back to the screen and after each
    // change of state.
    const first = setTimeout(look);
    const timer = setInterval(look, MINUTE);
    return () => {
      clearTimeout(first);
      clearInterval(timer);
    };
  }, [isSeen, state]);
  return now;
}

/** What runs on which channel. For signed-in viewers. */
export default function GuideScreen() {
  const navigation = useAppNavigation();
  const [isUserAuthorized] = useUserAuthenticated();
  const isSeen = useIsSeen();
  // Waits until the screen is seen, so that signing out elsewhere does not replace a screen from
  // beneath. The guide itself is not mounted meanwhile and asks for nothing.
  useEffect(() => {
    if (isSeen && !isUserAuthorized) NavigationUtility.replaceScreen(navigation, RouteNames.HOME);
  }, [isSeen, isUserAuthorized, navigation]);
  return (
    <LinearGradientWidget>
      <MediaHeader title="EPG" />
      {isUserAuthorized && <Guide />}
    </LinearGradientWidget>
  );
}

function Guide() {
  const styles = useStyles();
  const channels = usePages(guideChannels);
  const { items, state, again } = channels;
  const now = useMinute(state);
  const isSeen = useIsSeen();
  useEffect(() => {
    if (!isSeen) return;
    const timer = setInterval(() => void again(), NEWS_AFTER);
    return () => clearInterval(timer);
  }, [isSeen, again]);
  // Undefined only until the first channel arrives, which is then selected while rendering.
  const [selected, setSelected] = useState<string>();
  // What plays goes on, wherever the next answer puts it.
  if (selected === undefined && items[0]) setSelected(items[0]._id);
  // If the selected channel is missing from the latest answer, the first one stands in. The id is
  // kept, so the selected channel comes back with a later answer.
  const channel = items.find(({ _id }) => _id === selected) ?? items[0];

  if (state === 'loading') {
    return (
      <>
        <EpgPlayerShape />
        <ListShapes height={styles.coming.height} />
      </>
    );
  }
  // Another try is offered only after a failure; an empty answer just says so. If a request fails
  // while channels are already there, they stay.
  if (!channel) {
    return (
      <Notice
        text="No Content Available"
        detail="What runs on which channel is shown here."
        retry={state === 'failed' ? again : undefined}
        leadsHome
      />
    );
  }
  // Rows depend on the time and the selected channel as well as on their item, hence extraData.
  // The setter of a state never changes, which lets memo work in the rows.
  return (
    <View style={styles.page}>
      {/* Above the list: whoever chooses a channel far down sees it at once. */}
      <EpgPlayer channel={channel} now={now} />
      <EndlessList
        data={items}
        extraData={[now, channel]}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => <ChannelRow channel={item} isSelected={item._id === channel._id} now={now} onSelect={setSelected} />}
        rest={channels}
        ahead={1}
        initialNumToRender={8}
        windowSize={5}
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

const useStyles = formStyles((isDesktop) => ({
  page: { flex: 1 },
  list: { gap: isDesktop ? 10 : 2, paddingLeft: guideSizes(isDesktop).left, paddingRight: guideSizes(isDesktop).right, paddingBottom: 24 },
  coming: { height: guideSizes(isDesktop).tile.height },
}));
