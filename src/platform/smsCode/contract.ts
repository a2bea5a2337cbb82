export interface SmsCode {
  /** Waits for the app's next text message and tells the digits in it; nothing where the phone gives none. */
  getOtp(): Promise<string | undefined>;
}
