import type { CountryCode } from '#/core/constants/countries';
import { store } from '#/core/store';
import { setCountry, setLanguage } from '#/core/store/auth';
import { setScreenSettings } from '#/core/store/screen';
import { device } from '#/platform/device';

import { selectTabs } from './tabs';

const tab = (label: string) => ({ label, component: 'Home Screen' });

/** What a shopper reads in the bar. */
function labels(
  country: CountryCode,
  footer: object,
  perCountry?: object | boolean,
  language = 'en',
) {
  const component = (componentName: string, componentData: object, config: object) => ({
    componentName,
    componentData: componentData as Record<string, unknown>,
    config: config as Record<string, unknown>,
  });
  store.dispatch(setCountry(country));
  store.dispatch(setLanguage(language));
  const items = [
    component('Page', {}, { enableCountryWiseTabs: perCountry }),
    component('Bottom Navigation Footer', footer, {}),
  ];
  store.dispatch(
    setScreenSettings({
      screensCollection: {
        items: [{ screenName: 'Home Screen', componentsCollection: { items } }],
      },
      country,
    }),
  );
  return selectTabs(store.getState())
    .map(({ label }) => label)
    .join(' ');
}

const delivered = { tabs: [tab('One'), tab('Two')], tabsWithCountry: { bh: [tab('Manama')] } };

test.each([
  ['the same tabs everywhere, without the switch', 'One Two', labels.bind(null, 'bh', delivered)],
  [
    'the tabs of the country, where the switch is on for this platform',
    'Manama',
    labels.bind(null, 'bh', delivered, { [device.os]: true }),
  ],
  [
    'the same tabs everywhere, where it is on for another platform',
    'One Two',
    labels.bind(null, 'bh', delivered, { android: device.os === 'ios', ios: device.os !== 'ios' }),
  ],
  [
    'built-in tabs where the country has none',
    'Home Categories Cart Wishlist Profile',
    labels.bind(null, 'qa', delivered, true),
  ],
  [
    'built-in tabs in Arabic',
    'المنزل الفئات عربة التسوق أفكار حسابي',
    labels.bind(null, 'ae', {}, true, 'ar'),
  ],
  [
    'the tabs of the UAE in a country that nobody thought of',
    'Home Categories Cart Ideas Me',
    labels.bind(null, 'kw' as CountryCode, {}, true),
  ],
  [
    'no tab twice and none without a name',
    'One',
    labels.bind(null, 'ae', { tabs: [tab('One'), tab(''), tab('One')] }),
  ],
])('%s', (_case, expected, read) => expect(read()).toBe(expected));
