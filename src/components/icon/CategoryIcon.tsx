import { Path, Svg } from '#/platform/svg';

import { palette } from '../theme/palette';
import { SearchIconMap } from './categoryIconPaths';

interface CategoryIconProps {
  /** A file name of `SearchIconMap`; nothing is drawn for any other. */
  file: string;
}

export function CategoryIcon({ file }: CategoryIconProps) {
  const drawing = SearchIconMap[file];
  if (!drawing) return null;
  return (
    <Svg width={28} height={28} viewBox="0 0 24 24" fill="none">
      <Path
        d={drawing}
        stroke={palette.black}
        strokeWidth={1.3}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
