import { useEffect } from 'react';
import { Toast } from '../../base/Toast';
import { DataContext } from '../../core/context/DataContext';
import { loadCities, useCities } from './cityList';

/** The cities for an open panel. They are asked for again when none are there; without any the panel closes. */
export function useFilledCities() {
  const cities = useCities();
  const isEmpty = cities.length === 0;
  useEffect(() => {
    if (!isEmpty) return;
    loadCities().catch((error) => {
      console.warn('The cities could not be listed:', error);
      Toast.showError('The cities could not be loaded.');
      DataContext.get().setOpenCity(false);
    });
  }, [isEmpty]);
  return cities;
}
