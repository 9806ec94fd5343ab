export { type Fingers, useFingers } from './useFingers';
export { useDrag } from './useDrag';
