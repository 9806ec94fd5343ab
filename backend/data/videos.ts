/** Products with a 360° video. */
const spinVideos = [
  'sofa-teal',
  'armchair-mustard',
  'bed-oatmeal',
  'recliner-cognac',
  'office-chair-black',
  'dining-chair-oak',
];

/** Without a file extension: ".mp4" is the video, ".jpg" its poster. */
export const spinVideoPathOf = (kind: string, finish: string): string | undefined =>
  spinVideos.includes(`${kind}-${finish}`) ? `/media/videos/${kind}-${finish}` : undefined;

/** Rooms with a landscape video. */
export const roomVideos = ['living-sand', 'bedroom-navy'];
