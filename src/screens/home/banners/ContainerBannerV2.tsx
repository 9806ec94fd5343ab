import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useConfig } from '#/core/settings';

import type { RowProps } from '../contentTypes';
import { RowFrame } from '../rows/RowFrame';
import { GAP, getInnerWidth } from '../rows/widths';
import { BannerSlides } from './BannerSlides';
import { ContainerBannerVideo, ContainerBannerMediaItem } from './ContainerBannerMediaItem';

const switches = { showVideo: false, enablePaginationV2: true };

/** Banners that keep away from the sides of the screen; a film among them stands for all of them. */
export function ContainerBannerV2(props: RowProps) {
  const { rowData, isInnerRow } = props;
  const { showVideo, enablePaginationV2 } = useConfig(SCREEN_NAME_HOME, PAGE, switches);
  const film = showVideo && rowData.widgets?.find(({ mobileVideoUrl }) => mobileVideoUrl);
  const place = { ...props, width: getInnerWidth(rowData, props.width, isInnerRow ? 0 : GAP) };
  return (
    <RowFrame {...props} isInset={!isInnerRow}>
      {film ? (
        <ContainerBannerVideo {...place} widget={film} />
      ) : (
        <BannerSlides
          {...place}
          Slide={ContainerBannerMediaItem}
          dotsFollowSwipe={enablePaginationV2}
        />
      )}
    </RowFrame>
  );
}
