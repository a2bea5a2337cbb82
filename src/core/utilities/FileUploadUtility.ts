import { SDKFactory } from '../../services/SDKFactory';
import { FilesUtility } from './FilesUtility';
import { TimeUtility } from './TimeUtility';

const getFileNameWithoutExtension = (name?: string) =>
  name ? name.replace(`.${FilesUtility.getFileExtension(name)}`, '') : '';

export const FileUploadUtility = {
  getFileNameWithoutExtension,

  /** Stores a content partner's logo; nothing comes back when that failed. */
  async uploadFile(file: File, appId: string): Promise<string | undefined> {
    try {
      const name = FilesUtility.removeSpecialCharsFromFileName(
        getFileNameWithoutExtension(file.name),
        FilesUtility.getFileExtension(file.name),
      );
      const folder = `${appId}/content-partners/channel-logos/${TimeUtility.getCurrentObliquedDate()}`;
      return await new SDKFactory().create('file-upload').uploadFileToGCP(name, folder, file.type, file);
    } catch (error) {
      console.error('error while uploading: ', error);
      return undefined;
    }
  },
};
