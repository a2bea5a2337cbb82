/*
 * Takes a one-time code out of a text message on Android, and answers undefined on other systems.
 */
import { Platform } from 'react-native';
import type { SmsCode } from './contract';

export const smsCode = {
  async getOtp() {
    // An iPhone offers the code above its keyboard.
    if (Platform.OS !== 'android') return undefined;
    const { removeListener, startOtpListener } = await import('react-native-otp-verify');
    removeListener();
    const message = await new Promise<string>((resolve) => void startOtpListener(resolve));
    // The first group of four to eight digits that stands alone: "Code 4821, valid 10 minutes"
    // gives "4821".
    return message.match(/\b\d{4,8}\b/)?.[0];
  },
} satisfies SmsCode;
