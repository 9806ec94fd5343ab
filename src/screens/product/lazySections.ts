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

export const IndividualReview = lazyOnIdle(() =>
  import('./information').then((file) => file.IndividualReview),
);
