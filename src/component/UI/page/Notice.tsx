import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';
import { pause } from '../../../base/pause';
import { useColorPalette, useNavigate } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { inBrowser } from '../../../platform/target';
import { RouteNames } from '../../../routes/RouteNames';
import { Touchable } from '../Touchable';

interface Props {
  text: string;
  /** Why, or what to do about it. */
  detail?: string;
  /** Offers another try; it may resolve when that has ended. */
  retry?: () => unknown;
  /** Also tries by itself while it shows, less and less often. */
  persistent?: boolean;
  /** Lies on black, whatever the theme. */
  onDark?: boolean;
  /** Another way on. */
  action?: { title: string; onPress: () => void };
  /** Offers the way to home. */
  leadsHome?: boolean;
  children?: ReactNode;
}

const FIRST_PAUSE = 5000;
const LONGEST_PAUSE = 60000;
/** Everybody who saw the back end go down would else come back at the same moment. */
const somewhat = (time: number) => time * (0.75 + Math.random() / 2);
/** So long a press is seen to have done something. */
const SEEN = 600;

/** Calls again and again, each time after twice the pause, until the component goes. */
function useRetries(retry: (() => unknown) | undefined) {
  const tryNow = useEffectEvent(() => void retry?.());
  const isOn = Boolean(retry);
  useEffect(() => {
    if (!isOn) return;
    let timer: ReturnType<typeof setTimeout>;
    const wait = (time: number) => {
      timer = setTimeout(() => {
        tryNow();
        wait(Math.min(time * 2, LONGEST_PAUSE));
      }, somewhat(time));
    };
    wait(FIRST_PAUSE);
    return () => clearTimeout(timer);
  }, [isOn]);
}

/** Fills a place that has nothing to show: it is empty, or could not be loaded. */
export function Notice({ text, detail, retry, persistent, onDark, action, leadsHome, children }: Props) {
  const { textColor } = useColorPalette();
  const color = onDark ? '#ffffff' : textColor;
  useRetries(persistent ? retry : undefined);
  const [isTrying, setIsTrying] = useState(false);
  const tryAgain = async () => {
    if (isTrying) return;
    setIsTrying(true);
    await Promise.allSettled([retry?.(), pause(SEEN)]);
    setIsTrying(false);
  };
  return (
    <View accessibilityRole={retry ? 'alert' : undefined} style={styles.place}>
      <Text bold style={[styles.text, { color }]}>
        {text}
      </Text>
      {detail && (
        <Text quiet style={[styles.detail, onDark && { color: '#cccccc' }]}>
          {detail}
        </Text>
      )}
      {retry && <Way title={isTrying ? 'Trying again…' : 'Try again'} onPress={() => void tryAgain()} color={color} />}
      {action && <Way {...action} color={color} />}
      {leadsHome && <WayHome color={color} />}
      {children}
    </View>
  );
}

function Way({ title, onPress, color }: { title: string; onPress: () => void; color: string }) {
  return (
    <Touchable onPress={onPress} style={[styles.button, { borderColor: `${color}80` }]}>
      <Text bold style={{ color, fontSize: 16 }}>
        {title}
      </Text>
    </Touchable>
  );
}

/** By itself, since notices also stand where no screen is that could be left. */
function WayHome({ color }: { color: string }) {
  const navigate = useNavigate();
  return <Way title="Go to Home" onPress={() => navigate(RouteNames.HOME)} color={color} />;
}

/** No last word stands alone. */
const balanced = inBrowser && ({ textWrap: 'balance' } as TextStyle);

const styles = StyleSheet.create({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  // Held to the place, words longer than a line are broken.
  text: { maxWidth: '100%', fontSize: 20, textAlign: 'center', ...balanced },
  detail: { fontSize: 15, lineHeight: 22, textAlign: 'center', maxWidth: 420, ...balanced },
  button: { minHeight: 44, marginTop: 8, paddingHorizontal: 28, justifyContent: 'center', borderRadius: 22, borderWidth: 1 },
});
