import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoProps {
  /** The URL of a video or HLS stream, or a bundled asset. */
  source: string | number;
  fit?: 'contain' | 'cover' | 'fill';
  loop?: boolean;
  muted?: boolean;
  paused?: boolean;
  /** Image URL, shown until the first frame is available. */
  poster?: string;
  /** Called with the video’s size, if the stream contains it. */
  onLoad?: (size?: { width: number; height: number }) => void;
  onEnd?: () => void;
  onError?: (error: Error) => void;
  style?: StyleProp<ViewStyle>;
  /** Alternative text. Without it, screen readers skip the video. */
  label?: string;
}

/** Whether it’s an HLS stream. */
export const isStream = (source: string | number) => String(source).includes('m3u8');
