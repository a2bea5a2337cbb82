import { StringUtility } from './StringUtility';

export const FilesUtility = {
  /** Storage takes letters and digits. A name in another script leaves nothing of itself: the time stands for it. */
  removeSpecialCharsFromFileName: (baseName: string, extension: string) =>
    `${StringUtility.removeSpecialChars(baseName) || Date.now()}.${extension}`,
  /** The whole name when it has no extension. */
  getFileExtension: (name: string) => name.slice(name.lastIndexOf('.') + 1),
  getFileNameFromURI: (address: string) => address.slice(address.lastIndexOf('/') + 1),
};
