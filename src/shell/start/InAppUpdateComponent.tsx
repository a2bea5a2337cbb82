/*
 * Looks once, when mounted, whether an update can be offered, and draws the update page if the
 * theme allows it. Download progress flows from the platform's updater through state into that
 * page, while closing the page stores a time that the next check reads.
 */
import { useEffect, useState } from 'react';
import { Alert } from 'react-native';
import { loadedPart } from '../../component/UI/loadedScreen';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { appUpdate } from '../../platform/appUpdate';
import { storage } from '../../platform/storage';
import { isPopupDue } from './isPopupDue';

const UpdatePage = loadedPart(() => import('./UpdatePage'));

const CLOSED_AT = 'lastUpdatePopupShown';

async function findUpdate() {
  // A time that can't be read counts as never closed, so a storage failure doesn't hold the offer
  // back.
  const closedAt = await storage.get(CLOSED_AT).catch(() => null);
  // The stored time is judged first: within a day of closing, the store isn't asked at all.
  return isPopupDue(closedAt, Date.now()) && (await appUpdate.isAvailable());
}

/** Offers the store's newer version, where the theme wants that. Whoever closes it is left alone for a day. */
export function InAppUpdateComponent() {
  const { inAppUpdate, inAppForceUpdate } = useThemeConfig();
  const [needsUpdate, setNeedsUpdate] = useState(false);
  const [updateProgress, setUpdateProgress] = useState(0);

  useEffect(() => {
    findUpdate().then(setNeedsUpdate, (error) => console.error('error while checking for an update: ', error));
  }, []);

  function close() {
    setNeedsUpdate(false);
    storage.set(CLOSED_AT, String(Date.now())).catch((error) => console.error('error while closing the update: ', error));
  }

  function startUpdating() {
    appUpdate
      .start(({ downloaded, installed }) => {
        // Compared with undefined because 0 is a real progress value.
        if (downloaded !== undefined) setUpdateProgress(downloaded);
        if (installed) Alert.alert('Update Installed', 'The app has been updated.');
      })
      .catch((error) => console.error('error while updating: ', error));
  }

  if (!inAppUpdate || !needsUpdate) return null;
  return <UpdatePage progress={updateProgress} onUpdate={startUpdating} onClose={inAppForceUpdate ? undefined : close} />;
}
