import { View, type ViewStyle } from 'react-native';

import { palette } from '../theme/palette';

interface ProgressBarProps {
  /** From 0 to 1. */
  progress: number;
  /** What’s in progress, for screen readers. */
  label: string;
  color?: string;
}

export function ProgressBar({ progress, label, color = palette.green_2 }: ProgressBarProps) {
  const percent = Math.round(Math.min(1, Math.max(0, progress || 0)) * 100);
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={label}
      accessibilityValue={{ min: 0, max: 100, now: percent }}
      style={track}
    >
      <View style={{ width: `${percent}%`, height: '100%', backgroundColor: color }} />
    </View>
  );
}

const track: ViewStyle = {
  height: 6,
  borderRadius: 3,
  overflow: 'hidden',
  backgroundColor: palette.grey_9,
};
