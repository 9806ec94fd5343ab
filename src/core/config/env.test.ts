import { store } from '#/core/store';
import { setRemoteConfig } from '#/core/store/auth';

import { env, getRemoteSetting } from './env';

test('a remote value takes the place of the build setting, an empty one does not', () => {
  const korva = () => getRemoteSetting('korvaEndpoint', 'KORVA_GRAPHQL_ENDPOINT');
  expect(korva()).toBe('http://shop.test/cart/graphql');

  store.dispatch(setRemoteConfig({ korvaEndpoint: 'https://new.test/graphql' }));
  expect(korva()).toBe('https://new.test/graphql');

  store.dispatch(setRemoteConfig({ korvaEndpoint: '' }));
  expect(korva()).toBe(env.KORVA_GRAPHQL_ENDPOINT);
});
