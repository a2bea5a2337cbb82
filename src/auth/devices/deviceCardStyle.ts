import type { ViewStyle } from 'react-native';

/** Shared by the cards of the devices screen. */
export const deviceCard = (isDesktop: boolean): ViewStyle => ({
  flexDirection: 'row',
  alignItems: 'center',
  gap: 12,
  minHeight: 80,
  marginTop: 10,
  borderRadius: 6,
  elevation: 5,
  boxShadow: '0 0 3px rgba(255, 255, 255, 0.3)',
  ...(isDesktop
    ? { maxWidth: 500, width: '100%', padding: 10 }
    : { width: 350, maxWidth: '100%', alignSelf: 'center', padding: 8, marginBottom: 4 }),
});
