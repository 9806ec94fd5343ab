import type { ImageStyle, StyleProp } from 'react-native';

export interface ImageProps {
  /** A URL or a bundled asset. SVGs are supported. */
  source: string | number | undefined;
  fit?: 'contain' | 'cover' | 'fill' | 'none';
  /** Use "high" for images above the fold, and "low" far down a list. */
  priority?: 'low' | 'normal' | 'high';
  /** Fills its parent at a higher resolution, because phones reduce images to the size of their frame. */
  isZoomable?: boolean;
  style?: StyleProp<ImageStyle>;
  /** Alternative text. Without it, screen readers skip the image. */
  label?: string;
  onLoadStart?: () => void;
  onLoad?: () => void;
  /** Called with the size of the original. Phones then decode it in full size, which needs more memory. */
  onNaturalSize?: (size: { width: number; height: number }) => void;
  onError?: () => void;
  /** Called after `onLoad` and `onError`. */
  onLoadEnd?: () => void;
}
