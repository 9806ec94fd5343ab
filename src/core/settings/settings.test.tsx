import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { store } from '#/core/store';
import { setBuiltInTexts, setScreenSettings } from '#/core/store/screen';

import { getSpecificScreenCollection, readConfig, useConfig, useTexts } from '.';
import { getConfigValue, resolveScreens } from './resolve';
import type { RawComponent } from './types';

const component = (componentName: string, rest: Partial<RawComponent> = {}) => ({
  componentName,
  componentData: null,
  config: null,
  ...rest,
});

const settings = (screens: Record<string, RawComponent[]>, country = 'ae') => ({
  country,
  screensCollection: {
    items: Object.entries(screens).map(([screenName, items]) => ({
      screenName,
      componentsCollection: { items },
    })),
  },
});

describe('getConfigValue', () => {
  const inherit = { useInheritedConfig: true };

  test.each([
    [
      'overrides fields for the country',
      { ...inherit, limit: 5, countries: { bh: { limit: 3 } } },
      { ...inherit, limit: 3 },
    ],
    [
      'keeps the common fields without an override',
      { ...inherit, limit: 5, countries: { om: { limit: 3 } } },
      { ...inherit, limit: 5 },
    ],
    [
      'replaces nested objects',
      { ...inherit, labels: { a: 1, b: 2 }, countries: { bh: { labels: { a: 3 } } } },
      { ...inherit, labels: { a: 3 } },
    ],
    [
      'applies the A/B override of the country last',
      { ...inherit, countries: { bh: { a: 1, b: 1, ab: { countries: { bh: { b: 2 } } } } } },
      { ...inherit, a: 1, b: 2 },
    ],
    [
      'returns the value unchanged without useInheritedConfig',
      { limit: 5, countries: { bh: { limit: 3 } } },
      { limit: 5, countries: { bh: { limit: 3 } } },
    ],
    ['returns arrays unchanged', ['tabby'], ['tabby']],
  ])('%s', (_, configData, expected) => {
    expect(getConfigValue({ configData, country: 'bh' })).toEqual(expected);
  });
});

test('resolveScreens indexes components by name and keeps their order', () => {
  const screens = resolveScreens(
    settings({
      'Home Screen': [component('Page'), component('Bottom Navigation Footer')],
      PDP: [component('A'), component('B'), component('A', { componentData: { later: true } })],
    }),
  );
  expect(screens.PDP?.componentsOrder).toEqual(['A', 'B', 'A']);
  expect(screens.PDP?.components.A).toMatchObject({ index: 2, componentData: { later: true } });
  expect(screens['Home Screen']?.bottomNavigations?.componentName).toBe('Bottom Navigation Footer');
  expect(screens['Login And Registration']).toMatchObject({ components: {} });
});

describe('component settings', () => {
  const texts = { title: 'Your cart', note: 'Free delivery', rows: 2, hint: undefined as unknown };
  const defaultConfig = { enabled: false, limit: 10, list: [] as string[] };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  const deliver = (componentData: object, config: object = {}) =>
    act(() => {
      const header = component('HEADER', { componentData, config } as RawComponent);
      store.dispatch(setScreenSettings(settings({ 'My Cart': [header] })));
    });

  test('useTexts merges delivered texts over built-in texts and defaults', () => {
    const { result } = renderHook(() => useTexts('My Cart', 'HEADER', texts, 'mobileAppSpecific'), {
      wrapper,
    });
    expect(result.current).toBe(texts);
    const arabicTexts = { title: 'عربتك', note: 'توصيل مجاني' };
    act(() => void store.dispatch(setBuiltInTexts({ 'My Cart': { HEADER: arabicTexts } })));
    expect(result.current).toEqual({ ...texts, ...arabicTexts });

    deliver({ title: 'سلتك', note: null, rows: '3', hint: 'x' });
    expect(result.current).toEqual({ title: 'سلتك', note: arabicTexts.note, rows: 3, hint: 'x' });
    deliver({ mobileAppSpecific: { note: '' } });
    expect(result.current.note).toBe('');
    act(() => void store.dispatch(setBuiltInTexts({})));

    deliver({ title: { en: 'Not a text' } });
    expect(result.current.title).toBe('Your cart');
  });

  test('useConfig returns the same object until the settings change', () => {
    deliver({}, { enabled: { ios: true, android: false }, limit: 'many', list: {} });
    const { result, rerender } = renderHook(() => useConfig('My Cart', 'HEADER', defaultConfig), {
      wrapper,
    });
    const before = result.current;
    expect(before).toEqual({ enabled: true, limit: 10, list: [] });
    rerender({});
    expect(result.current).toBe(before);
    expect(readConfig('My Cart', 'HEADER', defaultConfig)).toBe(before);
  });

  test('getSpecificScreenCollection returns empty settings for an unknown screen or component', () => {
    expect(getSpecificScreenCollection('My Cart', 'Gone')).toEqual({
      componentData: {},
      config: {},
    });
    expect(getSpecificScreenCollection('Gone')).toEqual({});
  });
});
