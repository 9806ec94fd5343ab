import type { ComponentType } from 'react';

import { lazyOnIdle } from './lazyOnIdle';

// Sections that are usually below the fold.
export const MattressCalculator = lazyOnIdle(() =>
  import('./madeToMeasure/mattress/MattressCalculator').then((file) => file.MattressCalculator),
);
export const GrassCarpetSurfaceCalculator = lazyOnIdle(() =>
  import('./madeToMeasure/carpet/GrassCarpetSurfaceCalculator').then(
    (file) => file.GrassCarpetSurfaceCalculator,
  ),
);
export const GrassCarpetFeatures = lazyOnIdle(() =>
  import('./madeToMeasure/carpet/GrassCarpetFeatures').then((file) => file.GrassCarpetFeatures),
);
export const SurfaceCalculator = lazyOnIdle(() =>
  import('./madeToMeasure/tiles/SurfaceCalculator').then((file) => file.SurfaceCalculator),
);
export const InstallationSection = lazyOnIdle(() =>
  import('./installation/InstallationSection').then((file) => file.InstallationSection),
);
export const Recommendations = lazyOnIdle(() =>
  import('./recommendations/Recommendations').then((file) => file.Recommendations),
);
export const BuyTogether = lazyOnIdle(() =>
  import('./sets/BuyTogether').then((file) => file.BuyTogether),
);
export const Collection = lazyOnIdle(() =>
  import('./sets/Collection').then((file) => file.Collection),
);
export const GroupProductsList = lazyOnIdle(() =>
  import('./sets/GroupProductsList').then((file) => file.GroupProductsList),
);
export const MakeASet = lazyOnIdle(() => import('./sets/MakeASet').then((file) => file.MakeASet));
export const PayableOptions = lazyOnIdle(() =>
  import('./payLater/PayableOptions').then((file) => file.PayableOptions),
);

type Information = typeof import('./information');

/** Information sections share a chunk, as most products show most of them. */
const lazyInformation = <Props extends object>(
  select: (chunk: Information) => ComponentType<Props>,
) => lazyOnIdle(() => import('./information').then(select));
export const ExpressDelivery = lazyInformation((chunk) => chunk.ExpressDelivery);
export const PdpInStore = lazyInformation((chunk) => chunk.PdpInStore);
export const ProductOptionsDetails = lazyInformation((chunk) => chunk.ProductOptionsDetails);
export const ProductWarning = lazyInformation((chunk) => chunk.ProductWarning);
export const SelfInstallation = lazyInformation((chunk) => chunk.SelfInstallation);
export const SoldBy = lazyInformation((chunk) => chunk.SoldBy);
export const VideoCallStrip = lazyInformation((chunk) => chunk.VideoCallStrip);
export const ExtraInfoStrip = lazyInformation((chunk) => chunk.ExtraInfoStrip);
export const ClickAndCollectStrip = lazyInformation((chunk) => chunk.ClickAndCollectStrip);
export const OrderResolution = lazyInformation((chunk) => chunk.OrderResolution);
export const BulkOrder = lazyInformation((chunk) => chunk.BulkOrder);
export const ReviewDetails = lazyInformation((chunk) => chunk.ReviewDetails);
export const IndividualReview = lazyInformation((chunk) => chunk.IndividualReview);
export const PromotionBanner = lazyInformation((chunk) => chunk.PromotionBanner);
export const GlobalOffersBanner = lazyInformation((chunk) => chunk.GlobalOffersBanner);
export const ProductAttributes = lazyInformation((chunk) => chunk.ProductAttributes);
export const A1Component = lazyInformation((chunk) => chunk.A1Component);
export const ARModel = lazyInformation((chunk) => chunk.ARModel);
