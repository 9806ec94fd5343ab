export { type TouchState, useTouchGesture } from './useTouchGesture';
export { useDrag } from './useDrag';
