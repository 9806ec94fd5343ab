/** For the `refreshControl` of any vertical list. */
export { RefreshControl } from 'react-native';
