import { deviceStore } from '#/platform/deviceStore';

test('one slice goes on from run to run, and no other is kept', async () => {
  await deviceStore.set('service-provider', '{"persistableData":"{\\"trackData\\":[\\"home\\"]}"}');
  const { persistedStore, store }: typeof import('.') = require('.');
  await new Promise<void>((restored) => {
    persistedStore.subscribe(() => persistedStore.getState().bootstrapped && restored());
  });
  expect(store.getState().persistableData.trackData).toEqual(['home']);

  const { setCartAnalyticsData }: typeof import('./persistableData') = require('./persistableData');
  store.dispatch(setCartAnalyticsData(['home', 'sofas']));
  await persistedStore.flush();
  const kept = JSON.parse((await deviceStore.get('service-provider')) ?? '');
  expect(kept).toEqual({
    persistableData: '{"trackData":["home","sofas"]}',
    _persist: expect.any(String),
  });
});
