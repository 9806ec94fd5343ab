import { getSpecificScreenCollection } from '#/core/settings';
import { store } from '#/core/store';
import { selectPageState } from '#/core/store/landing';
import { setScreenSettings } from '#/core/store/screen';

import { testBackend } from '../../../backend/testing';
import { clearResponseCache } from '../clients/graphql';
import { getCategoriesPage, getHomePage, getScreensAndSettings } from '.';

const { faults } = testBackend();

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

      clearResponseCache();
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
  const held = (pageId: string, language = 'en') =>
    selectPageState(store.getState(), { pageId, language });

  test('a page stands for no other one, whatever becomes of that', async () => {
    const uae = { pageId: 'UAE Home Page', language: 'en' };
    const answer = getHomePage(uae);
    expect(held('UAE Home Page').isLoading).toBe(true);
    expect((await answer).success).toBe(true);

    faults.set({ service: 'content', kind: 'refuse', message: 'Closed for today' });
    await getHomePage({ pageId: 'BH Home Page', language: 'en' });
    expect(held('BH Home Page')).toEqual({ isLoading: false, errorMessage: 'Closed for today' });
    expect(held('UAE Home Page', 'ar')).toEqual({});
    expect(held('UAE Home Page')).toMatchObject({
      page: { pageName: 'UAE Home Page' },
      isLoading: false,
    });
  });

  test('asking again reaches the service; a failure leaves the page that is there', async () => {
    const question = { pageId: 'QA Home Page', language: 'en' };
    await getHomePage(question);
    const { page } = held('QA Home Page');
    faults.set({ service: 'content', kind: 'refuse', message: 'Closed for today' });
    expect((await getHomePage(question)).success).toBe(true);
    expect((await getHomePage(question, true)).success).toBe(false);
    expect(held('QA Home Page')).toEqual({
      page,
      isLoading: false,
      errorMessage: 'Closed for today',
    });
  });

  test('a page that came empty is asked for again; one that is nowhere is a failure', async () => {
    const question = { pageId: 'new-home', language: 'en' };
    faults.set({ service: 'content', kind: 'empty', times: 1 });
    expect((await getHomePage(question)).success).toBe(false);
    expect((await getHomePage(question)).success).toBe(true);
    expect((await getHomePage({ pageId: 'gone', language: 'en' })).success).toBe(false);
  });

  test('the departments are those of the country', async () => {
    await getCategoriesPage({ pageId: 'BH Category Page', language: 'ar' });
    expect(held('BH Category Page', 'ar').page?.selectTabs?.length).toBeGreaterThan(0);
  });
});
