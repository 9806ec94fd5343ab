import { RECENTLY_VIEWED_ITEM_CODES } from '#/core/constants/storageKeys';
import type { RemoteConfig } from '#/core/records/remoteConfig';
import { store } from '#/core/store';
import { setRemoteConfig } from '#/core/store/auth';
import { deviceStore } from '#/platform/deviceStore';
import { storeReview } from '#/platform/storeReview';

import { getRecentlyViewed, storeItemCode } from './recentlyViewed';
import { handleInAppReview } from './reviewPrompt';

test('the last 24 viewed products are saved newest first, without duplicates', async () => {
  await deviceStore.set(RECENTLY_VIEWED_ITEM_CODES.name, 'damaged');
  const ids = Array.from({ length: 26 }, (_, index) => `P${index}`);
  await Promise.all([...ids, 'P20'].map(storeItemCode));
  const viewed = await getRecentlyViewed();
  expect(viewed).toHaveLength(24);
  expect(viewed.slice(0, 3)).toEqual(['P20', 'P25', 'P24']);
  expect(viewed.at(-1)).toBe('P2');
});

test('the review prompt appears once, after enough visits, and only if enabled', async () => {
  const request = jest.spyOn(storeReview, 'request').mockResolvedValue();
  jest.spyOn(storeReview, 'isAvailable').mockResolvedValue(true);
  const configure = (config: Partial<RemoteConfig>) =>
    store.dispatch(
      setRemoteConfig({ in_app_review_timer_ms: '1', review_after_pdp_visit: '3', ...config }),
    );

  configure({ in_app_review_enabled_pdp: '0' });
  for (let visit = 0; visit < 5; visit += 1) await handleInAppReview();
  configure({ in_app_review_enabled_pdp: '1' });
  for (let visit = 0; visit < 3; visit += 1) await handleInAppReview();
  expect(request).not.toHaveBeenCalled();
  await handleInAppReview();
  await handleInAppReview();
  expect(request).toHaveBeenCalledTimes(1);
});
