/*
 * Ties one item's button to the download store. Status and progress are read from the store; a
 * press adds the item, or opens the list of downloads once the store knows it. Until the store has
 * an entry, a local flag lets the button show "queued".
 */
import { useState } from 'react';
import { Toast } from '../base/Toast';
import { useNavigate } from '../core/hooks/ThemeHooks';
import { RouteNames } from '../routes/RouteNames';
import type { ContentRecord } from '../services/records';
import { downloads, useDownloads } from './downloads';

/** Taking an item along: how far it is, and what a press does. */
export function useDownload(content: ContentRecord) {
  const navigate = useNavigate();
  const [isAsking, setIsAsking] = useState(false);
  const { status, progress } = useDownloads(({ downloadsList, currentlyDownloadingId, progress }) => ({
    status: downloadsList.find(({ contentId }) => contentId === content._id)?.downloadingStatus,
    progress: currentlyDownloadingId === content._id ? progress : undefined,
  }));

  const press = async () => {
    if (status) return navigate(RouteNames.OFFLINE_VIDEOS);
    if (isAsking) return;
    setIsAsking(true);
    // A rejection counts as a refusal, so the flag is cleared either way and the item can be asked
    // for again.
    const isTaken = await downloads.add(content).catch(() => false);
    if (!isTaken) Toast.showWarning('Video can not be downloaded.');
    setIsAsking(false);
  };

  return {
    status: status ?? (isAsking ? 'queued' : undefined),
    /** Per cent, while this one is on its way. */
    progress,
    press: () => void press(),
  } as const;
}
