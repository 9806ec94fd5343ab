import { readBuildSettings } from './read';

const website = window.location.origin;

export const buildSettings = readBuildSettings({
  website,
  // As in production, the services are on another origin than the website.
  backend: website.replace('//localhost', '//127.0.0.1'),
});

export type { BuildSettings } from './read';
