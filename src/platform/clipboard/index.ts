/** One library serves phones and browsers; it comes when somebody first copies. */
export const clipboard = {
  async copy(text: string): Promise<void> {
    const { setStringAsync } = await import('expo-clipboard');
    await setStringAsync(text);
  },
};
