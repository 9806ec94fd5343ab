import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { Brand } from '#/components';
import { resetTo } from '#/core/routes';
import { type RootState, store } from '#/core/store';
import { setCountry } from '#/core/store/auth';
import { wait } from '#/core/wait';
import { localisation } from '#/platform/localisation';

import { mustUpdate } from '../layers/mustUpdate';
import { loadSettings } from './loadSettings';
import { restoreShopper } from './restore';

/** Shown while the app finds out who shops here, and where. */
export function SplashScreen() {
  useEffect(() => void openShop(wait(1200)), []);
  return (
    <View style={styles.screen}>
      <Brand size={34} />
    </View>
  );
}

export async function openShop(filmHasEnded: Promise<void>) {
  const hasCountry = await restoreShopper();
  void loadSettings();
  await Promise.all([
    Promise.race([filmHasEnded, wait(5000)]),
    // With neither a service nor settings of an earlier run, the built-in ones have to do.
    Promise.race([until(hasSettings), wait(15000)]),
  ]);
  await until(() => !mustUpdate());

  if (hasCountry) return resetTo('App');
  if (localisation.region !== 'ae') return resetTo('ChooseCountry');
  store.dispatch(setCountry('ae'));
  resetTo('App');
}

const hasSettings = ({ screens }: RootState) => Object.keys(screens.screenSettings).length > 0;

function until(holds: (state: RootState) => boolean) {
  return new Promise<void>((resolve) => {
    const look = () => {
      if (!holds(store.getState())) return;
      stop();
      resolve();
    };
    const stop = store.subscribe(look);
    look();
  });
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#F7F2E8' },
});
