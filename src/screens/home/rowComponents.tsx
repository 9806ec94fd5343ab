import type { ComponentType } from 'react';

import { BannerCarouselV2 } from './banners/BannerCarouselV2';
import { ContainerBannerV2 } from './banners/ContainerBannerV2';
import type { RowProps } from './contentTypes';
import { ImageGridContainer } from './rows/ImageGridContainer';
import { ImageScrollerV2 } from './rows/ImageScrollerV2';
import { ProductCarousel } from './rows/ProductCarousel';
import { WidgetWithInnerRows2 } from './rows/WidgetWithInnerRows2';
import { ForceUpdateContainer } from './strips/ForceUpdateContainer';

/** Row widgets by row type. Pages skip rows of any other type. */
export const rowComponents: Partial<Record<string, ComponentType<RowProps>>> = {
  BannerCarousel: BannerCarouselV2,
  ContainBanner: ContainerBannerV2,
  ImageScroller: ImageScrollerV2,
  ImageScrollerWithPadding: ImageScrollerV2,
  ImageGrid: ImageGridContainer,
  ProductCarousel,
  WidgetWithInnerRows: WidgetWithInnerRows2,
  AppForceUpdateWidget: ForceUpdateContainer,
};
