export { announce } from './announce';
export { useAnnounced } from './useAnnounced';
