import { render, screen, waitFor } from '@testing-library/react-native';
import { VideoView } from 'expo-video';
import { Activity } from 'react';
import { AppState } from 'react-native';

import { Video } from './index';

test('only videos with sound keep the screen on', () => {
  render(<Video source="https://shop.example/banner.mp4" muted />);
  const { player } = screen.UNSAFE_getByType(VideoView).props;
  expect(player.keepScreenOnWhilePlaying).toBe(false);
  screen.rerender(<Video source="https://shop.example/banner.mp4" />);
  expect(player.keepScreenOnWhilePlaying).toBe(true);
});

test('a video pauses while its overlay is hidden', async () => {
  AppState.currentState = 'active';
  const video = <Video source="https://shop.example/guide.mp4" />;
  render(<Activity>{video}</Activity>);
  const { player } = screen.UNSAFE_getByType(VideoView).props;
  const [play, pause] = [jest.spyOn(player, 'play'), jest.spyOn(player, 'pause')];
  screen.rerender(<Activity mode="hidden">{video}</Activity>);
  await waitFor(() => expect(pause).toHaveBeenCalled());
  play.mockClear();
  screen.rerender(<Activity>{video}</Activity>);
  await waitFor(() => expect(play).toHaveBeenCalled());
});
