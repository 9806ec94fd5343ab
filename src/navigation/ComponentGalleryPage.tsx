import { useEffect } from 'react';

import { lazyLoad } from './lazyLoad';

const Gallery = lazyLoad(() =>
  import('#/components/componentGallery/ComponentGallery').then((file) => file.ComponentGallery),
);

/** In development, `/?gallery` shows all shared components on one page. */
export const isGalleryRequested = __DEV__ && globalThis.location?.search === '?gallery';

export function ComponentGalleryPage({ onOpen }: { onOpen: () => void }) {
  useEffect(onOpen, [onOpen]);
  return <Gallery />;
}
