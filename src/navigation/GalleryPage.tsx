import { useEffect } from 'react';

import { later } from './later';

const Gallery = later(() => import('#/components/gallery/Gallery').then((file) => file.Gallery));

/** During development, `/?gallery` shows all shared components on one page. */
export const showsGallery = __DEV__ && globalThis.location?.search === '?gallery';

export function GalleryPage({ onOpen }: { onOpen: () => void }) {
  useEffect(onOpen, [onOpen]);
  return <Gallery />;
}
