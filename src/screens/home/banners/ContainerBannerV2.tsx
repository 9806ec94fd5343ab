import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useSwitches } from '#/core/settings';

import type { RowProps } from '../contentTypes';
import { RowFrame } from '../rows/RowFrame';
import { GAP, innerWidth } from '../rows/widths';
import { BannerSlides } from './BannerSlides';
import { ContainerBannerFilm, ContainerBannerMediaItem } from './ContainerBannerMediaItem';

const switches = { showVideo: false, enablePaginationV2: true };

/** Banners that keep away from the sides of the screen; a film among them stands for all of them. */
export function ContainerBannerV2(props: RowProps) {
  const { rowData, isInnerRow } = props;
  const { showVideo, enablePaginationV2 } = useSwitches(SCREEN_NAME_HOME, PAGE, switches);
  const film = showVideo && rowData.widgets?.find(({ mobileVideoUrl }) => mobileVideoUrl);
  const place = { ...props, width: innerWidth(rowData, props.width, isInnerRow ? 0 : GAP) };
  return (
    <RowFrame {...props} isInset={!isInnerRow}>
      {film ? (
        <ContainerBannerFilm {...place} widget={film} />
      ) : (
        <BannerSlides
          {...place}
          Slide={ContainerBannerMediaItem}
          hasQuickDots={enablePaginationV2}
        />
      )}
    </RowFrame>
  );
}
