// Loaded together: whoever opens the one goes on to the other.
export { IdeasScreen } from './grid/IdeasScreen';
export { ReelsScreen } from './reels/ReelsScreen';
