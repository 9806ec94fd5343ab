import {
  CommonActions,
  createNavigationContainerRef,
  StackActions,
} from '@react-navigation/native';

import { registerNavigator, type RootStackRoutes, type RouteName } from '#/core/routes';
import { store } from '#/core/store';
import { SCREEN_NAME_HOME } from '#/core/constants/screens';

import { appRoutes } from './browserUrl';
import { selectTabs } from './tabs/tabs';

export const container = createNavigationContainerRef<RootStackRoutes>();

type Action = Parameters<typeof container.dispatch>[0];

/** While no navigator is drawn, there is nowhere to go. */
const dispatch = (action: Action) => {
  if (container.isReady()) container.dispatch(action);
};

/** The way back leads through every list and product: one is used again only while it is in front. */
const browsed: RouteName[] = ['PLP', 'PDP'];

/** The latest screen that was pushed. */
let pushed = { to: '', key: '', at: 0 };

/**
 * Ignores the second half of a double tap, which still hits the old screen while the new one slides
 * in.
 */
function push(name: string, params?: object) {
  const to = JSON.stringify([name, params]);
  const isOnTop = topKey() === pushed.key;
  if (isOnTop && to === pushed.to && Date.now() - pushed.at < 600) return;
  dispatch(StackActions.push(name, params));
  pushed = { to, key: topKey(), at: Date.now() };
}

const topKey = () => (container.isReady() && container.getRootState()?.routes.at(-1)?.key) || '';

registerNavigator({
  getScreenKey() {
    const top = container.isReady() ? container.getRootState()?.routes.at(-1) : undefined;
    // The tabs know theirs only once they are drawn.
    const tab = top?.state?.routes[top.state.index ?? 0];
    return `${top?.key} ${tab?.key ?? ''}`;
  },
  push,
  navigate: (name, params?: object) =>
    dispatch(CommonActions.navigate(name, params, { pop: !browsed.includes(name) })),
  resetTo(name, params?: object) {
    const routes = name === 'App' ? appRoutes(params) : [{ name, params }];
    dispatch(CommonActions.reset({ routes }));
  },
  goBack() {
    if (container.isReady() && container.canGoBack()) container.goBack();
  },
  goHome() {
    const home = selectTabs(store.getState()).find(
      ({ component }) => component === SCREEN_NAME_HOME,
    );
    const params = { screen: home?.label, pop: true };
    dispatch(CommonActions.navigate('App', params, { pop: true }));
  },
});
