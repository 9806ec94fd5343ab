import { AccessibilityInfo } from 'react-native';

import { createObservable } from '#/platform/observable';

/** Whether a screen reader is on. What it reads at the moment is not told. */
export const screenReaderEnabled = createObservable(false);
void AccessibilityInfo.isScreenReaderEnabled().then(screenReaderEnabled.set);
AccessibilityInfo.addEventListener('screenReaderChanged', screenReaderEnabled.set);
