import { useEffect } from 'react';
import { ScrollView } from 'react-native';

import { store } from '#/core/store';
import { setLanguage } from '#/core/store/auth';
import { localisation } from '#/platform/localisation';

import { ProductComponents, Headers, Texts } from './Contents';
import { Buttons, Forms, Inputs } from './Controls';
import { Notices, Overlays } from './Notices';
import { Icons, Illustrations, Images } from './Images';

/** All shared components on one page, for development. */
export function ComponentGallery() {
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
      <ProductComponents />
      <Notices />
      <Overlays />
      <Images />
      <Illustrations />
      <Icons />
    </ScrollView>
  );
}
