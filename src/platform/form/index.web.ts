import type { DeviceFile } from './types';

export type { DeviceFile } from './types';

/** Decodes the data URL itself, because the Content Security Policy forbids `fetch`. */
export async function appendFile(form: FormData, name: string, file: DeviceFile) {
  const binary = atob(file.uri.slice(file.uri.indexOf(',') + 1));
  const bytes = Uint8Array.from(binary, (character) => character.charCodeAt(0));
  form.append(name, new Blob([bytes], { type: file.type }), file.name);
}
