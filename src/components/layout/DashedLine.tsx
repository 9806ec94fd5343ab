import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Line, Svg } from '#/platform/svg';

interface DashedLineProps {
  style?: StyleProp<ViewStyle>;
  height?: number | string;
  width?: number | string;
  color?: string;
  /** The length of a dash; `dashWidth` sets the gap. */
  dashSize?: number | string;
  dashWidth?: number | string;
}

export function DashedLine({
  style,
  height = 2,
  width = '100%',
  color = 'black',
  dashSize = 4,
  dashWidth = 2,
}: DashedLineProps) {
  return (
    <View style={style}>
      <Svg height={height} width={width}>
        <Line
          x1="0"
          y1="1"
          x2="100%"
          y2="1"
          stroke={color}
          strokeWidth="2"
          strokeDasharray={`${dashSize}, ${dashWidth}`}
        />
      </Svg>
    </View>
  );
}
