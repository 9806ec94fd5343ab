import { getSpecificScreenCollection } from '#/core/settings';
import { store } from '#/core/store';
import { setHomePage } from '#/core/store/landing';
import { setScreenSettings } from '#/core/store/screen';

import { testBackend } from '../../../backend/testing';
import { CmsGraphqlClient, ContentGraphqlClient } from '../clients/content';
import { getCategoriesPage, getHomePage, getScreensAndSettings } from '.';

const { faults } = testBackend();

const landing = () => store.getState().landing;

beforeEach(() => {
  ContentGraphqlClient.resetCache();
  CmsGraphqlClient.resetCache();
});

describe('the settings of all screens', () => {
  const ask = (country: string, language = 'en-US') => getScreensAndSettings({ language, country });
  const country = () => getSpecificScreenCollection('Home Screen').country;

  beforeEach(() => {
    store.dispatch(setScreenSettings({ screensCollection: { items: [] } }));
  });

  test.each(['down', 'empty', 'nonsense', 'refuse'] as const)(
    'come from the editors when the content service is %s, and stay when both are',
    async (kind) => {
      faults.set({ service: 'content', kind });
      expect(await ask('bh')).toBeTruthy();
      expect(country()).toBe('bh');

      CmsGraphqlClient.resetCache();
      faults.set({ service: 'cms', kind });
      expect(await ask('qa')).toBeUndefined();
      expect(country()).toBe('bh');
    },
  );

  test('are those of the country chosen last', async () => {
    faults.set({ service: 'content', kind: 'slow', delayMs: 50, times: 1 });
    await Promise.all([ask('ae'), ask('om', 'ar')]);
    expect(country()).toBe('om');
  });
});

describe('pages', () => {
  const bahrain = { pageId: 'BH Home Page', categoryPageID: 'BH Category Page' };

  test('the home page is that of the country; the screen sees that it loads', async () => {
    const answer = getHomePage({ countryData: bahrain, language: 'en' });
    expect(landing().homePageLoading).toBe(true);
    expect((await answer).success).toBe(true);
    expect(landing()).toMatchObject({
      homePageData: { getPage: [{ pageName: 'BH Home Page' }] },
      homePageLoading: false,
      homePageFailed: false,
    });
    const { data } = await getCategoriesPage({ countryData: bahrain, language: 'ar' });
    expect(data?.selectTabs?.length).toBeGreaterThan(0);
  });

  test('pulling the page down asks for it again; a failure leaves the page that is there', async () => {
    await getHomePage({ language: 'en' });
    const { homePageData } = landing();
    faults.set({ service: 'content', kind: 'refuse', message: 'Closed for today' });
    expect((await getHomePage({ language: 'en' })).success).toBe(true);
    expect((await getHomePage({ language: 'en', isRefresh: true })).success).toBe(false);
    expect(landing()).toEqual({
      homePageData,
      homePageLoading: false,
      homePageFailed: 'Closed for today',
    });
  });

  test('a page that came empty is asked for again', async () => {
    store.dispatch(setHomePage({}));
    faults.set({ service: 'content', kind: 'empty', times: 1 });
    expect((await getHomePage({ language: 'en' })).success).toBe(false);
    expect((await getHomePage({ language: 'en' })).success).toBe(true);
  });

  test('a landing page leaves the home page alone', async () => {
    const before = landing().homePageData;
    const countryData = { pageId: 'new-arrivals' };
    await getHomePage({ countryData, language: 'en', isLandingPage: true });
    expect(landing().landingPageData).toBeDefined();
    expect(landing().homePageData).toBe(before);
  });
});
