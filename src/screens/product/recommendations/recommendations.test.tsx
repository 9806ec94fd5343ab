import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, screen, waitForElementToBeRemoved } from '@testing-library/react-native';

import { renderWithProviders } from '#/components/testing';
import { RECENTLY_VIEWED_ITEMS } from '#/core/constants/componentKeys';
import { getScreensAndSettings } from '#/services/content';

import { skuOf } from '../../../../backend/data/products';
import { testBackend } from '../../../../backend/testing';
import { storeItemCode } from '../visit/recentlyViewed';
import { Recommendations } from './Recommendations';

testBackend();

const Stack = createNativeStackNavigator<{ Home: undefined; PDP: undefined }>();

test('recently viewed products appear with the next one if the earlier ones aren’t available', async () => {
  const navigation = createNavigationContainerRef<{ Home: undefined; PDP: undefined }>();
  await getScreensAndSettings({ country: 'ae', language: 'en' });
  await storeItemCode('999999');
  renderWithProviders(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Home">
          {() => <Recommendations variant={RECENTLY_VIEWED_ITEMS} fromHomeScreen />}
        </Stack.Screen>
        <Stack.Screen name="PDP">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await screen.findByText('Recently viewed');
  await waitForElementToBeRemoved(() => screen.queryByText('Recently viewed'));
  act(() => navigation.navigate('PDP'));
  await storeItemCode(skuOf('armchair', 'teal'));
  act(() => navigation.goBack());
  await screen.findByText(/Noor Accent Armchair/);
});
