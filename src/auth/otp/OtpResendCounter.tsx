import { useEffect, useState } from 'react';
import { Text } from '../../core/text/Text';

interface Props {
  onResend: () => void;
  /** Seconds until another code may be asked for. */
  duration?: number;
  buttonColor?: string;
  textColor?: string;
}

export function OtpResendCounter({ onResend, duration = 9, buttonColor = '', textColor = '' }: Props) {
  const [left, setLeft] = useState(duration);
  const waiting = left > 0;
  useEffect(() => {
    if (!waiting) return;
    const timer = setInterval(() => setLeft((seconds) => Math.max(seconds - 1, 0)), 1000);
    return () => clearInterval(timer);
  }, [waiting]);

  if (waiting) {
    return <Text style={{ color: 'grey', fontSize: 18 }}>{`Resend OTP in 0:${String(left).padStart(2, '0')} seconds`}</Text>;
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
          setLeft(duration);
        }}
      >
        Resend
      </Text>
    </Text>
  );
}
