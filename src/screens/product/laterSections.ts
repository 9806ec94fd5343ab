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
