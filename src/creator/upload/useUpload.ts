import { useCallback, useEffect, useRef, useState } from 'react';
import { Toast } from '../../base/Toast';
import { FileUploadUtility } from '../../core/utilities/FileUploadUtility';
import type { PickedFile } from '../../platform/filePicker/contract';
import { network } from '../../platform/network';
import { Refusal } from '../../services/base/reply';

export interface Upload {
  /** Whole per cent of the transfer. */
  progress: number;
  /** Where the file lies; empty until the storage has all of it. */
  videoUrl: string;
  state: 'sending' | 'offline' | 'failed' | 'refused' | 'sent';
  /** Why it was refused. */
  reason?: string;
}

const BEGINNING: Upload = { progress: 0, videoUrl: '', state: 'sending' };
/** Tries that follow a failure by themselves while there is a connection. */
const RETRIES = 2;
const PAUSE = 1500;

/**
 * Sends a file to the storage. It begins at once and starts over whenever a lost connection comes back; leaving the
 * screen ends it.
 */
export function useUpload(file: PickedFile): Upload & { again: () => void } {
  const [upload, setUpload] = useState(BEGINNING);
  const restart = useRef(() => {});

  useEffect(() => {
    let attempt = new AbortController();
    let timer: ReturnType<typeof setTimeout>;
    let isLost = false;
    /** It has arrived or was refused, and needs no connection any more. */
    let isOver = false;
    const change = (next: Partial<Upload>) => setUpload((before) => ({ ...before, ...next }));

    const send = async (retries = RETRIES) => {
      clearTimeout(timer);
      attempt.abort();
      const { signal } = (attempt = new AbortController());
      setUpload(BEGINNING);
      isOver = false;
      const onProgress = (progress: number) => !signal.aborted && change({ progress });
      try {
        const videoUrl = await FileUploadUtility.uploadOwnFile(file, { onProgress, signal });
        if (signal.aborted) return;
        isOver = Boolean(videoUrl);
        change({ progress: 100, videoUrl, state: isOver ? 'sent' : 'failed' });
      } catch (error) {
        if (signal.aborted) return;
        console.error('error while uploading: ', error);
        const isConnected = await network.isConnected();
        if (signal.aborted) return;
        isOver = error instanceof Refusal;
        if (error instanceof Refusal) change({ state: 'refused', reason: error.message });
        else if (!isConnected) lose();
        else if (retries) timer = setTimeout(() => void send(retries - 1), PAUSE);
        else change({ state: 'failed' });
      }
    };
    const lose = () => {
      if (!isLost) Toast.showWarning('You are not connected to internet');
      isLost = true;
      change({ state: 'offline' });
    };

    restart.current = () => void send();
    const end = network.watch((isConnected) => {
      if (isOver) return;
      if (!isConnected) return lose();
      if (!isLost) return;
      isLost = false;
      void send();
    });
    if (!isLost) void send();
    return () => {
      end();
      clearTimeout(timer);
      attempt.abort();
    };
  }, [file]);

  return { ...upload, again: useCallback(() => restart.current(), []) };
}
