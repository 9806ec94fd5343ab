import { waitFor } from '@testing-library/react-native';

import { getSpecificScreenCollection } from '#/core/settings';
import { queryClient } from '#/core/queryClient';
import { store } from '#/core/store';
import { setCountry } from '#/core/store/auth';
import { selectPageState } from '#/core/store/landing';
import { setScreenSettings } from '#/core/store/screen';

import { testBackend } from '../../../backend/testing';
import { getCategoriesPage, getHomePage, getLandingPage, getScreensAndSettings } from '.';

const { faults } = testBackend();

describe('screen settings', () => {
  const fetchSettings = (country: string, language = 'en-US') =>
    getScreensAndSettings({ language, country });
  const country = () => getSpecificScreenCollection('Home Screen').country;

  beforeEach(() => {
    store.dispatch(setScreenSettings({ screensCollection: { items: [] } }));
  });

  test.each(['down', 'empty', 'nonsense', 'refuse'] as const)(
    'come from the CMS if the content service fails, and stay unchanged if both fail: %s',
    async (kind) => {
      faults.set({ service: 'content', kind });
      expect(await fetchSettings('bh')).toBeTruthy();
      expect(country()).toBe('bh');

      queryClient.clear();
      faults.set({ service: 'cms', kind });
      expect(await fetchSettings('qa')).toBeUndefined();
      expect(country()).toBe('bh');
    },
  );

  test('a stale response doesn’t replace those of the current country', async () => {
    faults.set({ service: 'content', kind: 'slow', delayMs: 50, times: 1 });
    const stale = fetchSettings('ae');
    store.dispatch(setCountry('om'));
    await Promise.all([stale, fetchSettings('om', 'ar')]);
    expect(country()).toBe('om');
  });
});

describe('pages', () => {
  const getState = (pageId: string, language = 'en') =>
    selectPageState(store.getState(), { pageId, language });

  test('each page has a state of its own', async () => {
    const uae = { pageId: 'UAE Home Page', language: 'en' };
    const request = getHomePage(uae);
    expect(getState('UAE Home Page').isLoading).toBe(true);
    expect((await request).success).toBe(true);

    faults.set({ service: 'content', kind: 'refuse', message: 'Closed for today' });
    await getHomePage({ pageId: 'BH Home Page', language: 'en' });
    expect(getState('BH Home Page')).toEqual({
      isLoading: false,
      errorMessage: 'Closed for today',
    });
    expect(getState('UAE Home Page', 'ar')).toEqual({});
    expect(getState('UAE Home Page')).toMatchObject({
      page: { pageName: 'UAE Home Page' },
      isLoading: false,
    });
  });

  test('a failed refresh keeps the page', async () => {
    const pageKey = { pageId: 'QA Home Page', language: 'en' };
    await getHomePage(pageKey);
    const { page } = getState('QA Home Page');
    faults.set({ service: 'content', kind: 'refuse', message: 'Closed for today' });
    expect((await getHomePage(pageKey)).success).toBe(false);
    expect(getState('QA Home Page')).toEqual({
      page,
      isLoading: false,
      errorMessage: 'Closed for today',
    });
  });

  test('an empty response and a page that doesn’t exist are errors', async () => {
    faults.set({ service: 'content', kind: 'empty', times: 1 });
    expect((await getHomePage({ pageId: 'QA Home Page', language: 'en' })).success).toBe(false);
    expect((await getHomePage({ pageId: 'gone', language: 'en' })).success).toBe(false);
  });

  test('a landing page loads even if the service has no titles', async () => {
    const pageKey = { pageId: 'summer-sale', language: 'en' };
    await getLandingPage(pageKey);
    await waitFor(() => expect(getState('summer-sale').title).toBe('Summer Sale'));

    const { fetch } = globalThis;
    globalThis.fetch = async (...request) =>
      String(request[1]?.body).includes('pageTitle')
        ? Response.json({ errors: [{ message: 'Cannot query field "pageTitle"' }] })
        : fetch(...request);
    expect((await getLandingPage(pageKey)).success).toBe(true);
  });

  test('the departments belong to the country', async () => {
    await getCategoriesPage({ pageId: 'BH Category Page', language: 'ar' });
    expect(getState('BH Category Page', 'ar').page?.selectTabs?.length).toBeGreaterThan(0);
  });
});
