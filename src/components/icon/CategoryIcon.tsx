import { Path, Svg } from '#/platform/svg';

import { palette } from '../theme/palette';
import { SearchIconMap } from './categoryIconPaths';

interface CategoryIconProps {
  /** A key of `SearchIconMap`. Renders nothing for any other name. */
  file: string;
}

export function CategoryIcon({ file }: CategoryIconProps) {
  const path = SearchIconMap[file];
  if (!path) return null;
  return (
    <Svg width={28} height={28} viewBox="0 0 24 24" fill="none">
      <Path
        d={path}
        stroke={palette.black}
        strokeWidth={1.3}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
