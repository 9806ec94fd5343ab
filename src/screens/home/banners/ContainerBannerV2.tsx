import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useConfig } from '#/core/settings';

import type { RowProps } from '../contentTypes';
import { RowFrame } from '../rows/RowFrame';
import { GAP, getInnerWidth } from '../rows/widths';
import { BannerSlides } from './BannerSlides';
import { ContainerBannerVideo, ContainerBannerMediaItem } from './ContainerBannerMediaItem';

const defaultConfig = { showVideo: false, enablePaginationV2: true };

/** Banners with side margins. If one of them has a video, it replaces the carousel. */
export function ContainerBannerV2(props: RowProps) {
  const { rowData, isInnerRow } = props;
  const { showVideo, enablePaginationV2 } = useConfig(SCREEN_NAME_HOME, PAGE, defaultConfig);
  const videoWidget = showVideo && rowData.widgets?.find(({ mobileVideoUrl }) => mobileVideoUrl);
  const row = { ...props, width: getInnerWidth(rowData, props.width, isInnerRow ? 0 : GAP) };
  return (
    <RowFrame {...props} isInset={!isInnerRow} titleFont={{ variant: 'T19', mediumText: true }}>
      {videoWidget ? (
        <ContainerBannerVideo {...row} widget={videoWidget} />
      ) : (
        <BannerSlides
          {...row}
          Slide={ContainerBannerMediaItem}
          dotsFollowSwipe={enablePaginationV2}
        />
      )}
    </RowFrame>
  );
}
