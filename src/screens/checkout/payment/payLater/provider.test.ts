import { act } from '@testing-library/react-native';

import { renderHookWithProviders } from '#/components/testing';
import { BNPL, BNPL_VERSION_2_1_1 } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { store } from '#/core/store';
import { setScreenSettings } from '#/core/store/screen';

import { usePayLaterProvider } from './provider';

const deliver = (components: Record<string, Record<string, unknown>>) => {
  const items = Object.entries(components).map(([componentName, componentData]) => ({
    componentName,
    componentData,
    config: {},
  }));
  const screen = { screenName: SCREEN_NAME_MY_CART, componentsCollection: { items } };
  store.dispatch(setScreenSettings({ screensCollection: { items: [screen] } }));
};

const older = { tamara: { tamaraHeader: 'In three parts', steps: [{ description: 'Choose it' }] } };
const newer = {
  list: { ae: [{ id: 'tamara', header: 'Parts', useThisInPlaceOrderScreen: true }] },
};

test.each([
  ['nothing', {}, '3 interest free installments - ${amount}/Month'],
  ['texts of its own', { [BNPL]: older }, 'In three parts'],
  ['a place in the list, too', { [BNPL]: older, [BNPL_VERSION_2_1_1]: newer }, 'Parts'],
])('where a provider has %s, the checkout tells it', (_what, components, header) => {
  act(() => deliver(components));
  const { result } = renderHookWithProviders(usePayLaterProvider, 'tamara');
  expect(result.current.header).toBe(header);
});
