import { AccessibilityInfo } from 'react-native';

import { watched } from '#/platform/watched';

/** Whether a screen reader is on. What it reads at the moment is not told. */
export const isHeard = watched(false);
void AccessibilityInfo.isScreenReaderEnabled().then(isHeard.set);
AccessibilityInfo.addEventListener('screenReaderChanged', isHeard.set);
