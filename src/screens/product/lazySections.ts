import type { ComponentType } from 'react';

import { lazyOnIdle } from './lazyOnIdle';

// What usually stands below the first screenful.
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

/** What there is to know about a product: most pages have most of it, so it comes in one piece. */
const information = <Props extends object>(choose: (all: Information) => ComponentType<Props>) =>
  lazyOnIdle(() => import('./information').then(choose));
export const ExpressDelivery = information((all) => all.ExpressDelivery);
export const PdpInStore = information((all) => all.PdpInStore);
export const ProductOptionsDetails = information((all) => all.ProductOptionsDetails);
export const ProductWarning = information((all) => all.ProductWarning);
export const SelfInstallation = information((all) => all.SelfInstallation);
export const SoldBy = information((all) => all.SoldBy);
export const VideoCallStrip = information((all) => all.VideoCallStrip);
export const ExtraInfoStrip = information((all) => all.ExtraInfoStrip);
export const ClickAndCollectStrip = information((all) => all.ClickAndCollectStrip);
export const OrderResolution = information((all) => all.OrderResolution);
export const BulkOrder = information((all) => all.BulkOrder);
export const ReviewDetails = information((all) => all.ReviewDetails);
export const IndividualReview = information((all) => all.IndividualReview);
export const PromotionBanner = information((all) => all.PromotionBanner);
export const GlobalOffersBanner = information((all) => all.GlobalOffersBanner);
export const ProductAttributes = information((all) => all.ProductAttributes);
export const A1Component = information((all) => all.A1Component);
export const ARModel = information((all) => all.ARModel);
