import type { ComponentType } from 'react';

import type { SheetName, SheetProps } from '#/core/sheets';

/** The component of every sheet; each is loaded when it first opens. */
export const sheets: { [Name in SheetName]?: ComponentType<SheetProps<Name>> } = {};
