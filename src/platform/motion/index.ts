export { nativeDriver } from './driver';
export { Moving } from './Moving';
export type { MovingProps, Pose } from './types';
export { usePresence } from './usePresence';
