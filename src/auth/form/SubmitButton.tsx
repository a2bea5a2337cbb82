/*
 * Draws the button that sends a form on. While busy it is dimmed, disabled and says "Please
 * wait...", so that a second press starts nothing.
 */
import { View } from 'react-native';
import { Button } from '../../component/UI/button/Button';
import { useIconText } from '../../core/hooks/ThemeHooks';

interface Props {
  busy: boolean;
  onPress: () => void;
}

/** The one way on from a sign-in screen. */
export function SubmitButton({ busy, onPress }: Props) {
  const next = useIconText('nextBtn');
  return (
    <View style={{ opacity: busy ? 0.6 : 1 }}>
      <Button title={busy ? 'Please wait...' : next} titleSize={20} disabled={busy} onPress={onPress} />
    </View>
  );
}
