import type { CountryCode } from '#/core/constants/countries';
import { store } from '#/core/store';
import { setCountry, setLanguage } from '#/core/store/auth';
import { setScreenSettings } from '#/core/store/screen';
import { device } from '#/platform/device';

import { selectTabs } from './tabs';

const tab = (label: string) => ({ label, component: 'Home Screen' });

function getLabels(
  country: CountryCode,
  footer: object,
  countryTabs?: object | boolean,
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
    component('Page', {}, { enableCountryWiseTabs: countryTabs }),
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
  [
    'shows the shared tabs if country tabs are disabled',
    'One Two',
    getLabels.bind(null, 'bh', delivered),
  ],
  [
    'shows the tabs of the country if they are enabled on this platform',
    'Manama',
    getLabels.bind(null, 'bh', delivered, { [device.os]: true }),
  ],
  [
    'shows the shared tabs if country tabs are enabled on the other platform',
    'One Two',
    getLabels.bind(null, 'bh', delivered, {
      android: device.os === 'ios',
      ios: device.os !== 'ios',
    }),
  ],
  [
    'shows the built-in tabs if the country has none',
    'Home Categories Cart Wishlist Profile',
    getLabels.bind(null, 'qa', delivered, true),
  ],
  [
    'shows the built-in tabs in Arabic',
    'المنزل الفئات عربة التسوق أفكار حسابي',
    getLabels.bind(null, 'ae', {}, true, 'ar'),
  ],
  [
    'shows the tabs of the UAE in an unknown country',
    'Home Categories Cart Ideas Me',
    getLabels.bind(null, 'kw' as CountryCode, {}, true),
  ],
  [
    'skips duplicate tabs and tabs without a label',
    'One',
    getLabels.bind(null, 'ae', { tabs: [tab('One'), tab(''), tab('One')] }),
  ],
])('%s', (_case, expected, read) => expect(read()).toBe(expected));
