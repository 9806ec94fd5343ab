import { AccessibilityInfo } from 'react-native';

import { createObservable } from '#/platform/observable';

export const screenReaderEnabled = createObservable(false);
void AccessibilityInfo.isScreenReaderEnabled().then(screenReaderEnabled.set);
AccessibilityInfo.addEventListener('screenReaderChanged', screenReaderEnabled.set);
