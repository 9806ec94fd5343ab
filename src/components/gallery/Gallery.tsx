import { useEffect } from 'react';
import { ScrollView } from 'react-native';

import { store } from '#/core/store';
import { setLanguage } from '#/core/store/auth';
import { localisation } from '#/platform/localisation';

import { Goods, Headers, Texts } from './Contents';
import { Buttons, Forms, Inputs } from './Controls';
import { Notices, Overlays } from './Notices';
import { Icons, Illustrations, Pictures } from './Pictures';

/** Every shared component at a glance, for whoever changes one. */
export function Gallery() {
  useEffect(() => {
    store.dispatch(setLanguage(localisation.isRightToLeft ? 'ar' : 'en'));
  }, []);
  return (
    <ScrollView>
      <Headers />
      <Texts />
      <Buttons />
      <Inputs />
      <Forms />
      <Goods />
      <Notices />
      <Overlays />
      <Pictures />
      <Illustrations />
      <Icons />
    </ScrollView>
  );
}
