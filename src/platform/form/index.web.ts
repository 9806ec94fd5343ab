import type { DeviceFile } from './types';

export type { DeviceFile } from './types';

export async function appendFile(form: FormData, name: string, file: DeviceFile) {
  const content = await (await fetch(file.uri)).blob();
  form.append(name, new Blob([content], { type: file.type }), file.name);
}
