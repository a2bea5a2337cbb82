/*
 * Counts down and then offers a button for another code. A press calls onResend without waiting
 * for it and restarts the countdown, which hides the button until zero is reached again.
 */
import { Text } from '../../core/text/Text';
import { useCountdown } from '../form/useCountdown';

interface Props {
  onResend: () => void;
  /** Seconds until another code may be asked for. */
  duration?: number;
  buttonColor?: string;
  textColor?: string;
}

export function OtpResendCounter({ onResend, duration = 9, buttonColor = '', textColor = '' }: Props) {
  const [left, restart] = useCountdown(duration);
  if (left > 0) {
    // The minute is fixed at 0, so durations should stay below 60; 9 reads as 0:09.
    return <Text quiet style={{ fontSize: 18 }}>{`Resend OTP in 0:${String(left).padStart(2, '0')} seconds`}</Text>;
  }
  return (
    <Text style={{ color: textColor, fontSize: 18 }}>
      Don't get the OTP?{' '}
      <Text
        bold
        accessibilityRole="button"
        style={{ color: buttonColor, fontSize: 18 }}
        onPress={() => {
          onResend();
          restart();
        }}
      >
        Resend
      </Text>
    </Text>
  );
}
