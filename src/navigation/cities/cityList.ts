import { useEffect, useSyncExternalStore } from 'react';
import { useThemeConfig, useUserAuthenticated } from '../../core/hooks/ThemeHooks';
import { Drive } from '../../services/clients/Drive';
import type { ChoiceRecord } from '../../services/records';
import { NativeStorage } from '../../services/store/NativeStorage';

let cities: ChoiceRecord[] = [];
const listeners = new Set<() => void>();

/** Fetches the cities that the back end offers, and notes for other screens whether there are any. */
export async function loadCities(): Promise<void> {
  cities = await new Drive().getAllCities();
  listeners.forEach((listener) => listener());
  await NativeStorage.setItem('cityAvailable', cities.length > 0);
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** The cities to choose from: one list for all that show them. */
export const useCities = () => useSyncExternalStore(subscribe, () => cities, () => cities);

/** Whether this viewer may choose cities. */
export function useOffersCities(): boolean {
  const [signedIn] = useUserAuthenticated();
  const { citiesSelection } = useThemeConfig();
  return useCities().length > 0 && Boolean(citiesSelection) && signedIn;
}

/** Asks for the cities at each sign-in, of an app that offers a choice. The navigation root calls it. */
export function useCityAvailability() {
  const [signedIn, userId] = useUserAuthenticated();
  const isOn = Boolean(useThemeConfig().citiesSelection) && signedIn;
  useEffect(() => {
    if (isOn) loadCities().catch((error) => console.warn('The cities could not be listed:', error));
  }, [isOn, userId]);
}
