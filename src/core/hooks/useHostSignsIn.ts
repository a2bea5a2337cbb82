import { useEffect, useState } from 'react';
import { hostPage } from '../../platform/hostPage';
import { NativeStorage } from '../../services/store/NativeStorage';
import { useDataContext } from '../context/DataContext';

/** Whether the page around the app signs in and out: the app then offers neither. Nothing until it is known. */
export function useHostSignsIn(): boolean | undefined {
  const isAround = hostPage.isAround();
  const [signsIn, setSignsIn] = useState(isAround ? undefined : false);
  // It says so when it hands its visitor over.
  const isUserAuthorized = useDataContext((data) => data.isUserAuthorized);
  useEffect(() => {
    if (isAround) void NativeStorage.getItem('ssoEnabled').then((enabled) => setSignsIn(enabled === true));
  }, [isAround, isUserAuthorized]);
  return signsIn;
}
