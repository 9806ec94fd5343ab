import { store } from '#/core/store';
import { setRemoteConfig } from '#/core/store/auth';

import { env, getRemoteSetting } from './env';

test('remote config overrides a build setting unless its value is empty', () => {
  const getEndpoint = () => getRemoteSetting('korvaEndpoint', 'KORVA_GRAPHQL_ENDPOINT');
  expect(getEndpoint()).toBe('http://shop.test/cart/graphql');

  store.dispatch(setRemoteConfig({ korvaEndpoint: 'https://new.test/graphql' }));
  expect(getEndpoint()).toBe('https://new.test/graphql');

  store.dispatch(setRemoteConfig({ korvaEndpoint: '' }));
  expect(getEndpoint()).toBe(env.KORVA_GRAPHQL_ENDPOINT);
});
