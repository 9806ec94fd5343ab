import { laterPart } from './laterPart';

// What usually stands below the first screenful.
export const MattressCalculator = laterPart(() =>
  import('./madeToMeasure/mattress/MattressCalculator').then((file) => file.MattressCalculator),
);
export const GrassCarpetSurfaceCalculator = laterPart(() =>
  import('./madeToMeasure/carpet/GrassCarpetSurfaceCalculator').then(
    (file) => file.GrassCarpetSurfaceCalculator,
  ),
);
export const GrassCarpetFeatures = laterPart(() =>
  import('./madeToMeasure/carpet/GrassCarpetFeatures').then((file) => file.GrassCarpetFeatures),
);
export const SurfaceCalculator = laterPart(() =>
  import('./madeToMeasure/tiles/SurfaceCalculator').then((file) => file.SurfaceCalculator),
);
export const InstallationSection = laterPart(() =>
  import('./installation/InstallationSection').then((file) => file.InstallationSection),
);
export const Recommendations = laterPart(() =>
  import('./recommendations/Recommendations').then((file) => file.Recommendations),
);
export const BuyTogether = laterPart(() =>
  import('./sets/BuyTogether').then((file) => file.BuyTogether),
);
export const Collection = laterPart(() =>
  import('./sets/Collection').then((file) => file.Collection),
);
export const GroupProductsList = laterPart(() =>
  import('./sets/GroupProductsList').then((file) => file.GroupProductsList),
);
export const MakeASet = laterPart(() => import('./sets/MakeASet').then((file) => file.MakeASet));
export const PayableOptions = laterPart(() =>
  import('./payLater/PayableOptions').then((file) => file.PayableOptions),
);

// What there is to know about a product: most pages have most of it, so it comes in one piece.
const information = () => import('./information');
export const ExpressDelivery = laterPart(() => information().then((file) => file.ExpressDelivery));
export const PdpInStore = laterPart(() => information().then((file) => file.PdpInStore));
export const ProductOptionsDetails = laterPart(() =>
  information().then((file) => file.ProductOptionsDetails),
);
export const ProductWarning = laterPart(() => information().then((file) => file.ProductWarning));
export const SelfInstallation = laterPart(() =>
  information().then((file) => file.SelfInstallation),
);
export const SoldBy = laterPart(() => information().then((file) => file.SoldBy));
export const VideoCallStrip = laterPart(() => information().then((file) => file.VideoCallStrip));
export const ExtraInfoStrip = laterPart(() => information().then((file) => file.ExtraInfoStrip));
export const ClickAndCollectStrip = laterPart(() =>
  information().then((file) => file.ClickAndCollectStrip),
);
export const OrderResolution = laterPart(() => information().then((file) => file.OrderResolution));
export const BulkOrder = laterPart(() => information().then((file) => file.BulkOrder));
export const ReviewDetails = laterPart(() => information().then((file) => file.ReviewDetails));
export const IndividualReview = laterPart(() =>
  information().then((file) => file.IndividualReview),
);
export const PromotionBanner = laterPart(() => information().then((file) => file.PromotionBanner));
export const GlobalOffersBanner = laterPart(() =>
  information().then((file) => file.GlobalOffersBanner),
);
export const ProductAttributes = laterPart(() =>
  information().then((file) => file.ProductAttributes),
);
export const A1Component = laterPart(() => information().then((file) => file.A1Component));
export const ARModel = laterPart(() => information().then((file) => file.ARModel));
