import { useEffect } from 'react';
import { Toast } from '../../base/Toast';
import { DataContext } from '../../core/context/DataContext';
import { useIsDesktop } from '../../core/form';
import { useChoice } from '../useChoice';
import { CitiesPanel } from './CitiesPanel';
import { CitiesSheet } from './CitiesSheet';

/** The cities to choose from. It lives while it is open, so each opening begins with the stored choice. */
export default function CitiesMenu() {
  const isDesktop = useIsDesktop();
  const choice = useChoice('cities');
  const hasFailed = choice.state === 'failed';
  useEffect(() => {
    if (!hasFailed) return;
    Toast.showError('The cities could not be loaded.');
    DataContext.get().setOpenCity(false);
  }, [hasFailed]);

  if (choice.state !== 'ready') return null;
  return !isDesktop ? <CitiesSheet choice={choice} /> : <CitiesPanel choice={choice} />;
}
