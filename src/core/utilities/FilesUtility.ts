import { StringUtility } from './StringUtility';

export const FilesUtility = {
  removeSpecialCharsFromFileName: (baseName: string, extension: string) =>
    `${StringUtility.removeSpecialChars(baseName)}.${extension}`,
  /** The whole name when it has no extension. */
  getFileExtension: (name: string) => name.slice(name.lastIndexOf('.') + 1),
  getFileNameFromURI: (address: string) => address.slice(address.lastIndexOf('/') + 1),
};
