import { useEffect, useState } from 'react';
import { PlatformUtility } from '../base/PlatformUtility';
import { Notice } from '../component/UI/page/Notice';
import { DataContext } from '../core/context/DataContext';
import { reloadPage } from '../services/environment/pageConfiguration';

const PATIENCE = 6000;

/** Stands in for the app while its configuration has not come: nothing for a moment, then the way to another try. */
export function Unconfigured() {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  // In a browser the configuration comes with the page.
  const retry = () => (PlatformUtility.isWeb() ? reloadPage() : void DataContext.get().getConfigData());
  return isLate ? <Notice onDark persistent text="The app could not be loaded." retry={retry} /> : null;
}
