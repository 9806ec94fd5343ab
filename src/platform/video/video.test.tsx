import { render, screen } from '@testing-library/react-native';
import { VideoView } from 'expo-video';

import { Video } from './index';

test('only videos with sound keep the screen on', () => {
  // Its value on a new player.
  Object.assign(globalThis.expo.modules.ExpoVideo.VideoPlayer.prototype, {
    keepScreenOnWhilePlaying: true,
  });
  render(<Video source="https://shop.example/banner.mp4" muted />);
  const { player } = screen.UNSAFE_getByType(VideoView).props;
  expect(player.keepScreenOnWhilePlaying).toBe(false);
  screen.rerender(<Video source="https://shop.example/banner.mp4" />);
  expect(player.keepScreenOnWhilePlaying).toBe(true);
});
