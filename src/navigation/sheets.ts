import type { ComponentType } from 'react';

import type { SheetName, SheetProps } from '#/core/sheets';

import { later } from './later';

/** The component of every sheet; each is loaded when it first opens. */
export const sheets: { [Name in SheetName]?: ComponentType<SheetProps<Name>> } = {
  contactDetails: later(() =>
    import('#/screens/home/strips/contact/EmailMobPopup').then((file) => file.EmailMobPopup),
  ),
};
