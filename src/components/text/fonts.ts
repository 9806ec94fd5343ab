import { loadAsync } from 'expo-font';

import { fontFiles } from './fontFiles';

/** Makes the fonts known under the families that styles name. */
export const loadFonts = () => loadAsync(fontFiles);
