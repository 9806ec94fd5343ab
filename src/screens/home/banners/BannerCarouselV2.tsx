import { PAGE } from '#/core/constants/componentKeys/home';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';
import { useConfig } from '#/core/settings';

import type { RowProps } from '../contentTypes';
import { RowFrame } from '../rows/RowFrame';
import { BannerSlides } from './BannerSlides';
import { MediaCarouselItemV2 } from './MediaCarouselItemV2';

const defaultConfig = { enablePaginationV2: true };

/** A full-width carousel of images and videos. */
export function BannerCarouselV2(props: RowProps) {
  const { enablePaginationV2 } = useConfig(SCREEN_NAME_HOME, PAGE, defaultConfig);
  return <BannerCarousel {...props} dotsFollowSwipe={enablePaginationV2} />;
}

export function BannerCarousel(props: RowProps & { dotsFollowSwipe?: boolean }) {
  return (
    <RowFrame {...props} hasHeader={!props.isInnerRow} titleFont={{ variant: 'T14', bold: true }}>
      <BannerSlides {...props} Slide={MediaCarouselItemV2} />
    </RowFrame>
  );
}
