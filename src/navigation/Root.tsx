import { NavigationContainer } from '@react-navigation/native';
import { lazy, Suspense } from 'react';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { Frame, loadFonts, ToastHost } from '#/components';
import { store } from '#/core/store';

const Gallery = lazy(() =>
  import('#/components/gallery/Gallery').then((module) => ({ default: module.Gallery })),
);

const showsGallery = __DEV__ && globalThis.location?.search === '?gallery';

void loadFonts();

export function Root() {
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <Frame>
          <NavigationContainer>
            <Suspense>{showsGallery ? <Gallery /> : <Text>Velmora Home</Text>}</Suspense>
          </NavigationContainer>
          <ToastHost />
        </Frame>
      </SafeAreaProvider>
    </Provider>
  );
}
