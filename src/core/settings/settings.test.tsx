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

describe('a value for one country', () => {
  const inherit = { useInheritedConfig: true };

  test.each([
    [
      'takes its own fields over the common ones',
      { ...inherit, limit: 5, countries: { bh: { limit: 3 } } },
      { ...inherit, limit: 3 },
    ],
    [
      'keeps the common ones where it has none',
      { ...inherit, limit: 5, countries: { om: { limit: 3 } } },
      { ...inherit, limit: 5 },
    ],
    [
      'replaces a record whole',
      { ...inherit, labels: { a: 1, b: 2 }, countries: { bh: { labels: { a: 3 } } } },
      { ...inherit, labels: { a: 3 } },
    ],
    [
      'takes the trial inside its own entry on top',
      { ...inherit, countries: { bh: { a: 1, b: 1, ab: { countries: { bh: { b: 2 } } } } } },
      { ...inherit, a: 1, b: 2 },
    ],
    [
      'stays as delivered unless it asks to inherit',
      { limit: 5, countries: { bh: { limit: 3 } } },
      { limit: 5, countries: { bh: { limit: 3 } } },
    ],
    ['may be a list', ['tabby'], ['tabby']],
  ])('%s', (_, configData, expected) => {
    expect(getConfigValue({ configData, country: 'bh' })).toEqual(expected);
  });
});

test('a screen knows its components by name and their order', () => {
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

describe('what a component reads', () => {
  const texts = { title: 'Your cart', note: 'Free delivery', rows: 2, hint: undefined as unknown };
  const switches = { enabled: false, limit: 10, list: [] as string[] };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  const deliver = (componentData: object, config: object = {}) =>
    act(() => {
      const header = component('HEADER', { componentData, config } as RawComponent);
      store.dispatch(setScreenSettings(settings({ 'My Cart': [header] })));
    });

  test('are its defaults, with what was delivered over them', () => {
    const { result } = renderHook(() => useTexts('My Cart', 'HEADER', texts, 'mobileAppSpecific'), {
      wrapper,
    });
    expect(result.current).toBe(texts);
    const inArabic = { title: 'عربتك', note: 'توصيل مجاني' };
    act(() => void store.dispatch(setBuiltInTexts({ 'My Cart': { HEADER: inArabic } })));
    expect(result.current).toEqual({ ...texts, ...inArabic });

    deliver({ title: 'سلتك', note: null, rows: '3', hint: 'x' });
    expect(result.current).toEqual({ title: 'سلتك', note: inArabic.note, rows: 3, hint: 'x' });
    deliver({ mobileAppSpecific: { note: '' } });
    expect(result.current.note).toBe('');
    act(() => void store.dispatch(setBuiltInTexts({})));

    deliver({ title: { en: 'Not a text' } });
    expect(result.current.title).toBe('Your cart');
  });

  test('changes only when the settings do', () => {
    deliver({}, { enabled: { ios: true, android: false }, limit: 'many', list: {} });
    const { result, rerender } = renderHook(() => useConfig('My Cart', 'HEADER', switches), {
      wrapper,
    });
    const before = result.current;
    expect(before).toEqual({ enabled: true, limit: 10, list: [] });
    rerender({});
    expect(result.current).toBe(before);
    expect(readConfig('My Cart', 'HEADER', switches)).toBe(before);
  });

  test('is empty where nothing was delivered', () => {
    expect(getSpecificScreenCollection('My Cart', 'Gone')).toEqual({
      componentData: {},
      config: {},
    });
    expect(getSpecificScreenCollection('Gone')).toEqual({});
  });
});
