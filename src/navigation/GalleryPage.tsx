import { NavigationContainer } from '@react-navigation/native';
import { Suspense } from 'react';

import { later } from './later';

const Gallery = later(() => import('#/components/gallery/Gallery').then((file) => file.Gallery));

/** During development, `/?gallery` shows all shared components on one page. */
export const showsGallery = __DEV__ && globalThis.location?.search === '?gallery';

export const GalleryPage = ({ onOpen }: { onOpen: () => void }) => (
  <NavigationContainer onReady={onOpen}>
    <Suspense>
      <Gallery />
    </Suspense>
  </NavigationContainer>
);
