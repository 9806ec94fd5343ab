import type { CountryRecord } from '#/core/constants/countries';
import { Path, Svg } from '#/platform/svg';

export const Flag = ({ shapes, size = 35 }: { shapes: CountryRecord['icon']; size?: number }) => (
  <Svg width={size} height={size} viewBox="0 0 35 35">
    {shapes.map(({ fill, path }) => (
      <Path key={path + fill} d={path} fill={fill} />
    ))}
  </Svg>
);
