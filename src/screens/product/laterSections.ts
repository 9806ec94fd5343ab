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
