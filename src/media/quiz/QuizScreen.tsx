/*
 * Shows the hosted quiz to a signed-in viewer and carries messages both ways. The outer screen
 * sends guests to the login and mounts the inner part only while the screen is seen. The inner
 * part reads the player from storage, then shows a spinner, a notice or the page accordingly. Once
 * loaded, the page is sent the player's message; what it says in return may open the share sheet
 * after a short delay.
 */
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { AppConstants } from '../../base/AppConstants';
import { PlatformUtility } from '../../base/PlatformUtility';
import { absoluteAddress } from '../../base/settings';
import { Toast } from '../../base/Toast';
import { HostedPage, type WebPage } from '../../component/UI/page/HostedPage';
import { Notice } from '../../component/UI/page/Notice';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { DataContext } from '../../core/context/DataContext';
import { useIsSeen } from '../../core/data/useIsSeen';
import { useColorPalette, useIconText, useNavigate, useUserAuthenticated } from '../../core/hooks/ThemeHooks';
import { share } from '../../platform/share';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { NativeStorage } from '../../services/store/NativeStorage';
import { storedUser } from '../../services/store/session';
import { getQuizAddress } from '../hostedApps';
import { quizMessage, sharedText } from './quizMessages';

/** So the page reaches the app also from a frame of its own. */
const CHANNEL =
  'try { window.ReactNativeWebView = window.ReactNativeWebView || window.top.ReactNativeWebView; } catch (error) { console.log(error); }';
const SETTINGS = { allowsFullscreenVideo: false, bounces: false, sharedCookiesEnabled: true, incognito: true };
/** A burst of wishes to share opens one sheet, with the last of them. */
const BURST = 100;

/** Who plays; null for somebody whom the quiz would not know. */
async function readPlayer(): Promise<string | null> {
  const [user, token] = await Promise.all([storedUser(), NativeStorage.getItem<string>('authorization')]);
  const platform = PlatformUtility.isAndroid() ? 'android' : 'ios';
  // `quizMessage` gives undefined for an incomplete player. It becomes null here, because
  // undefined in the state of `Quiz` means that the read is not over yet.
  return quizMessage({ appId: AppConstants.appId, user: user ?? null, token: token ?? null, platform }) ?? null;
}

async function shareText(text: string) {
  const name = DataContext.get().configuration?.appName ?? '';
  const title = `Enjoy Exclusive *${name}* Originals With Popular Movies, Web-Series & Songs.\r\n`;
  try {
    // Only the result 'copied' brings a toast. Errors end in the catch below, so the timer can
    // call this without awaiting it.
    if ((await share.open({ title, message: text, url: text })) === 'copied') Toast.showInfo('Link copied');
  } catch (error) {
    console.error('error while sharing: ', error);
  }
}

/** The hosted quiz, for signed-in viewers. It begins afresh each time that the screen is shown. */
export default function QuizScreen() {
  const navigation = useAppNavigation();
  const [isUserAuthorized, userId] = useUserAuthenticated();
  const isSeen = useIsSeen();
  const { backgroundColor } = useColorPalette();
  useEffect(() => {
    // Being seen is a condition and a dependency, so a guest for whom the screen is shown again is
    // sent to the login again.
    if (isSeen && !isUserAuthorized) navigation.navigate(RouteNames.LOGIN);
  }, [isSeen, isUserAuthorized, navigation]);
  // The key gives another user a new `Quiz` with empty state, so one player's message is never
  // posted for the next.
  return <View style={{ flex: 1, backgroundColor }}>{isSeen && isUserAuthorized && <Quiz key={userId} />}</View>;
}

function Quiz() {
  const { backgroundColor } = useColorPalette();
  const navigate = useNavigate();
  const profile = useIconText('profile') || 'Profile';
  // Undefined while storage is being read, null for somebody who can't play, otherwise the
  // finished JSON text for the page.
  const [player, setPlayer] = useState<string | null>();
  const page = useRef<WebPage>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    // A read can finish after the unmount; this flag keeps its result out of the state, while the
    // cleanup also cancels a share that is still waiting.
    let isOver = false;
    void readPlayer().then((read) => {
      if (!isOver) setPlayer(read);
    });
    return () => {
      isOver = true;
      clearTimeout(timer.current);
    };
  }, []);

  const hear = (said: unknown) => {
    // Messages other than SHARE give undefined and return early, so they leave a waiting share
    // untouched.
    const text = sharedText(said, absoluteAddress(DataContext.get().configuration?.appUrl || '/'));
    if (!text) return;
    // Each new wish restarts the wait: with wishes at 0 and 60 ms, one sheet opens at about 160
    // ms, with the second text.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => void shareText(text), BURST);
  };

  if (player === undefined) return <Spinner visible />;
  if (player === null) {
    return (
      <Notice
        text="No Content Available"
        detail="Your profile needs a name for the quiz."
        action={{ title: profile, onPress: () => navigate(RouteNames.PROFILE) }}
      />
    );
  }
  return (
    <HostedPage
      ref={page}
      address={getQuizAddress()}
      title="Quiz"
      backgroundColor={backgroundColor}
      settings={SETTINGS}
      script={CHANNEL}
      // It holds the viewer's token: `post` reaches the quiz's own page and no other.
      onLoad={() => page.current?.post(player)}
      onMessage={hear}
      onDirectMessage={hear}
    />
  );
}
