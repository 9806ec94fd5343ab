import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoProps {
  /** The address of a film or of a stream; a film of the app's own as `require` gives it. */
  source: string | number;
  /** How the film fills its box; "cover" fills and crops. */
  fit?: 'contain' | 'cover' | 'fill';
  loop?: boolean;
  muted?: boolean;
  paused?: boolean;
  /** A picture shown until the film has one of its own. */
  poster?: string;
  /** With the film's size, where the stream tells it. */
  onLoad?: (size?: { width: number; height: number }) => void;
  onEnd?: () => void;
  onError?: (error: Error) => void;
  style?: StyleProp<ViewStyle>;
  /** What the film tells a shopper who cannot see it. A film without one is decoration. */
  label?: string;
}

/** Streams are lists of short films. */
export const isStream = (source: string | number) => String(source).includes('m3u8');
