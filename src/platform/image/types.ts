import type { ImageStyle, StyleProp } from 'react-native';

export interface ImageProps {
  /** An address, or a picture of the app package. Vector drawings are pictures too. */
  source: string | number | undefined;
  /** How the picture fills its box; "contain" shows all of it, "cover" fills and crops. */
  fit?: 'contain' | 'cover' | 'fill' | 'none';
  /** What the first screen shows asks for "high"; what lies far down a list for "low". */
  priority?: 'low' | 'normal' | 'high';
  style?: StyleProp<ImageStyle>;
  /** What the picture tells a shopper who cannot see it. A picture without one is decoration. */
  label?: string;
  onLoadStart?: () => void;
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
  /** After success and failure alike. */
  onLoadEnd?: () => void;
}
