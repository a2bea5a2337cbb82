/*
 * Offers a button that leads to an item's feedback form, shown as a hosted page in a window of its
 * own. The theme must allow feedback and the item must have a usable address, else nothing is
 * drawn. A press opens the form through the page's dialog for a signed-in user and goes to the
 * login for a guest.
 */
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { readableOn } from '../../base/colours';
import { outsideAddress } from '../../base/outsideAddress';
import { Icon } from '../../component/UI/icon/Icon';
import { Window } from '../../component/UI/modal/Window';
import { HostedPage } from '../../component/UI/page/HostedPage';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useNavigate, useThemeConfig, useUserAuthenticated } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { BaseButton, type ButtonConfig } from '../../reactions/BaseButton';
import { RouteNames } from '../../routes/RouteNames';
import { usePageDialog } from '../PageDialogs';

const GLYPH = { iconType: 'AntDesign', iconName: 'aliwangwang-o1', size: 24 } as const;

/** Opens the form in which the makers of an item ask what viewers think. An item without one has no such button. */
export function FeedbackComponent(props: ButtonConfig) {
  // All hooks run before the early return below, so their order stays the same when the address or
  // the theme's setting changes.
  const navigate = useNavigate();
  const openDialog = usePageDialog();
  const [isUser] = useUserAuthenticated();
  const { feedback } = useThemeConfig();
  const address = outsideAddress(props.content?.feedbackFormLink);
  if (!feedback || !address) return null;

  // The dialog hands over its own close function, which the form passes on to its window and its
  // cross.
  const press = () => (isUser ? openDialog((close) => <FeedbackForm address={address} onClose={close} />) : navigate(RouteNames.LOGIN));
  // Title, glyph and press come after the spread, so they win over whatever the caller passed
  // under those names.
  return <BaseButton {...props} title="Feedback" glyph={GLYPH} onPress={press} />;
}

/**
 * Holds no open state: the window is visible for as long as this is mounted, and closing is left
 * to onClose.
 */
function FeedbackForm({ address, onClose }: { address: string; onClose: () => void }) {
  const { iconColor, buttonColor, backgroundColor } = useColorPalette();
  return (
    <Window visible label="Feedback" animationType="slide" onRequestClose={onClose}>
      <SafeAreaView style={[styles.page, { backgroundColor }]}>
        <View style={styles.bar}>
          <Text bold accessibilityRole="header" style={styles.title}>
            Feedback
          </Text>
          <Touchable accessibilityLabel="Close" onPress={onClose} style={[styles.close, { backgroundColor: buttonColor }]}>
            <Icon iconType="Entypo" iconName="cross" size={24} color={readableOn(buttonColor, iconColor)} />
          </Touchable>
        </View>
        <HostedPage address={address} title="Feedback" settings={{ bounces: false }} backgroundColor={backgroundColor} />
      </SafeAreaView>
    </Window>
  );
}

/**
 * The page fills the window and the title takes the bar's spare width, which pushes the cross to
 * the far edge. A radius of 22 on a side of 44 makes that button round.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { flexDirection: 'row', alignItems: 'center', padding: 8 },
  title: { flex: 1, paddingLeft: 8, fontSize: 18 },
  close: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
