import { version } from '../../package.json';
import { defineState } from './state';

/** The version in the app stores. Older apps suggest an update. */
export const appStoreRelease = defineState(() => ({ newest: version }));
