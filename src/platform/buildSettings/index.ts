import { readBuildSettings } from './read';

export const buildSettings = readBuildSettings();

export type { BuildSettings } from './read';
