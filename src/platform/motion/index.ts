export { nativeDriver } from './driver';
export { AnimatedView } from './AnimatedView';
export { usePresence } from './usePresence';
export { useCanAutoplay } from './motionPreferences';
export { screenReaderEnabled } from './screenReaderEnabled';
