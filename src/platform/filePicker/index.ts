import { File } from 'expo-file-system';
import type { FilePicker } from './contract';

export const filePicker = {
  async pick(kind) {
    const { result } = await File.pickFileAsync({ mimeTypes: `${kind}/*` });
    return result ? { name: result.name, type: result.type, size: result.size, uri: result.uri } : undefined;
  },
} satisfies FilePicker;
