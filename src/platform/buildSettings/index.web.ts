import { readBuildSettings } from './read';

export const buildSettings = readBuildSettings(window.location.origin);

export type { BuildSettings } from './read';
