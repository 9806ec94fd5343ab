// In one chunk, because the grid leads to the reels.
export { IdeasScreen } from './grid/IdeasScreen';
export { ReelsScreen } from './reels/ReelsScreen';
