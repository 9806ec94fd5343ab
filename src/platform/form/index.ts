import { File } from 'expo-file-system';

import type { DeviceFile } from './types';

export type { DeviceFile } from './types';

export async function appendFile(
  form: FormData,
  name: string,
  { uri, name: fileName }: DeviceFile,
) {
  form.append(name, new File(uri) as Blob, fileName);
}
