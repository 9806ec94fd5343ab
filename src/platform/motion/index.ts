export { nativeDriver } from './driver';
export { Moving } from './Moving';
export { usePresence } from './usePresence';
export { useMayMove } from './wishes';
