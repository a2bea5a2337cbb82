/*
 * Sends files to storage through the 'file-upload' service, under a cleaned name and in a folder
 * made of ids and the current date. The two uploads differ on failure: the one for logos logs it
 * and gives undefined, the one for the viewer's own files rejects.
 */
import { PlatformUtility } from '../../base/PlatformUtility';
import type { PickedFile } from '../../platform/filePicker/contract';
import type { OnProgress } from '../../services/clients/FileUploader';
import { SDKFactory } from '../../services/SDKFactory';
import { DataContext } from '../context/DataContext';
import { FilesUtility } from './FilesUtility';
import { TimeUtility } from './TimeUtility';

/**
 * Cuts at the last dot only: 'my.holiday.mp4' gives 'my.holiday'.
 */
const getFileNameWithoutExtension = (name = '') => (name.includes('.') ? name.slice(0, name.lastIndexOf('.')) : name);

const storedName = (name: string) =>
  FilesUtility.removeSpecialCharsFromFileName(getFileNameWithoutExtension(name), FilesUtility.getFileExtension(name));

interface Sending {
  onProgress?: OnProgress;
  signal?: AbortSignal;
}

export const FileUploadUtility = {
  getFileNameWithoutExtension,

  /** Stores a content partner's logo; nothing comes back when that failed. */
  async uploadFile(file: File, appId: string): Promise<string | undefined> {
    try {
      const folder = `${appId}/content-partners/channel-logos/${TimeUtility.getCurrentObliquedDate()}`;
      // The await keeps a rejected upload inside this try; a bare return would pass it to the
      // caller.
      return await new SDKFactory().create('file-upload').uploadFileToGCP(storedName(file.name), folder, file.type, file);
    } catch (error) {
      console.error('error while uploading: ', error);
      return undefined;
    }
  },

  /** Stores a film or a picture of the signed-in viewer and resolves with its address. */
  async uploadOwnFile({ name, type, uri }: PickedFile, { onProgress, signal }: Sending = {}): Promise<string> {
    const { configuration, user } = DataContext.get();
    // Both ids become part of the folder, so neither may be missing.
    if (!configuration || !user) throw new Error('Nobody is signed in.');
    const folder = `${configuration._id}/subscribers/${user._id}/${TimeUtility.getCurrentObliquedDate()}`;
    // A browser's uri is read into a blob first; elsewhere the uri itself is handed over.
    const file = PlatformUtility.isWeb() ? await (await fetch(uri)).blob() : uri;
    return new SDKFactory().create('file-upload').uploadFileToGCP(storedName(name), folder, type, file, onProgress, signal);
  },
};
