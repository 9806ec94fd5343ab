/** Pieces that the studio has filmed all around. */
export const spinVideoProducts = [
  ['sofa', 'teal'],
  ['armchair', 'mustard'],
  ['bed', 'oatmeal'],
  ['recliner', 'cognac'],
  ['office-chair', 'black'],
  ['dining-chair', 'oak'],
] as const;

/** Rooms that it has walked through. */
export const roomVideos = ['living-sand', 'bedroom-navy'];

/** Those of the ideas page, as tall as a phone. One is also made as a stream. */
export const ideaVideos = [
  'living-teal',
  'bedroom-oatmeal',
  'outdoor',
  'kids',
  'living-sand',
  'kitchen',
];
export const streamedVideo = 'bedroom-oatmeal';

export const spinVideoPathOf = (kind: string, finish: string): string | undefined =>
  spinVideoProducts.some(([piece, look]) => piece === kind && look === finish)
    ? `/media/videos/${kind}-${finish}`
    : undefined;
