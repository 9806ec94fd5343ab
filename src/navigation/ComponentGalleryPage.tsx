import { useEffect } from 'react';

import { lazyLoad } from './lazyLoad';

const Gallery = lazyLoad(() =>
  import('#/components/componentGallery/ComponentGallery').then((file) => file.ComponentGallery),
);

/** During development, `/?gallery` shows all shared components on one page. */
export const showsComponentGallery = __DEV__ && globalThis.location?.search === '?gallery';

export function ComponentGalleryPage({ onOpen }: { onOpen: () => void }) {
  useEffect(onOpen, [onOpen]);
  return <Gallery />;
}
