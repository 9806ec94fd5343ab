/** Products with a 360° video. */
export const spinVideoProducts = [
  ['sofa', 'teal'],
  ['armchair', 'mustard'],
  ['bed', 'oatmeal'],
  ['recliner', 'cognac'],
  ['office-chair', 'black'],
  ['dining-chair', 'oak'],
] as const;

/** Rooms with a video. */
export const roomVideos = ['living-sand', 'bedroom-navy'];

/** Portrait videos on the ideas screen. */
export const ideaVideos = [
  'living-teal',
  'bedroom-oatmeal',
  'outdoor',
  'kids',
  'living-sand',
  'kitchen',
];
/** Also available as an HLS stream. */
export const streamedVideo = 'bedroom-oatmeal';

export const spinVideoPathOf = (kind: string, finish: string): string | undefined =>
  spinVideoProducts.some(
    ([productKind, productFinish]) => productKind === kind && productFinish === finish,
  )
    ? `/media/videos/${kind}-${finish}`
    : undefined;
