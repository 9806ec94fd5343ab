import type { CountryRecord } from '#/core/constants/countries';
import { Path, Svg } from '#/platform/svg';

export const Flag = ({ drawing, size = 35 }: { drawing: CountryRecord['icon']; size?: number }) => (
  <Svg width={size} height={size} viewBox="0 0 35 35">
    {drawing.map(({ fill, path }) => (
      <Path key={path + fill} d={path} fill={fill} />
    ))}
  </Svg>
);
