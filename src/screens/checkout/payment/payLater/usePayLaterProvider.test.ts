import { act } from '@testing-library/react-native';

import { renderHookWithProviders } from '#/components/testing';
import { BNPL, BNPL_VERSION_2_1_1 } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { store } from '#/core/store';
import { setScreenSettings } from '#/core/store/screen';

import { usePayLaterProvider } from './usePayLaterProvider';

const setSettings = (components: Record<string, Record<string, unknown>>) => {
  const items = Object.entries(components).map(([componentName, componentData]) => ({
    componentName,
    componentData,
    config: {},
  }));
  const screen = { screenName: SCREEN_NAME_MY_CART, componentsCollection: { items } };
  store.dispatch(setScreenSettings({ screensCollection: { items: [screen] } }));
};

const legacySettings = {
  tamara: { tamaraHeader: 'In three parts', steps: [{ description: 'Choose it' }] },
};
const listSettings = {
  list: { ae: [{ id: 'tamara', header: 'Parts', useThisInPlaceOrderScreen: true }] },
};

test.each([
  ['the defaults', {}, '3 interest free installments - ${amount}/Month'],
  ['the legacy settings', { [BNPL]: legacySettings }, 'In three parts'],
  [
    'the provider list, which overrides the legacy settings',
    { [BNPL]: legacySettings, [BNPL_VERSION_2_1_1]: listSettings },
    'Parts',
  ],
])('the pay later header comes from %s', (_what, components, header) => {
  act(() => setSettings(components));
  const { result } = renderHookWithProviders(usePayLaterProvider, 'tamara');
  expect(result.current.header).toBe(header);
});
