import { combineReducers, configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { useSelector } from 'react-redux';

import { analytic } from './analytic';
import { auth, setLogout } from './auth';
import { checkout } from './checkout';
import { clickAndCollect } from './clickAndCollect';
import { effects } from './effects';
import { general } from './general';
import { ideas } from './ideas';
import { landing } from './landing';
import { myAccount } from './myAccount';
import { orderConfirmation } from './orderConfirmation';
import { pdp } from './pdp';
import { persistableData } from './persistableData';
import { plp } from './plp';
import { screen } from './screen';
import { wishlist } from './wishlist';

const slices = combineReducers({
  auth,
  cart: checkout,
  wishlist,
  screens: screen,
  landing,
  ideas,
  plp,
  pdp,
  orderConfirmation,
  myAccount,
  clickAndCollect,
  general,
  analytic,
  persistableData,
});

export type RootState = ReturnType<typeof slices>;

/** These stay when a customer leaves; what is personal in them, they forget by themselves. */
const ofTheShop = [
  'auth',
  'cart',
  'general',
  'screens',
  'landing',
  'ideas',
  'plp',
  'clickAndCollect',
  'analytic',
  'persistableData',
] as const satisfies (keyof RootState)[];

export function reducer(state: RootState | undefined, action: UnknownAction) {
  if (!state || !setLogout.match(action)) return slices(state, action);
  const kept = Object.fromEntries(ofTheShop.map((name) => [name, state[name]]));
  return slices(kept as unknown as RootState, action);
}

/** Development checks tell when they take longer than this, in milliseconds. */
const checks = { warnAfter: 128 };

export const store = configureStore({
  reducer,
  middleware: (standard) =>
    standard({ immutableCheck: checks, serializableCheck: checks }).concat(effects),
});

export const useAppSelector = useSelector.withTypes<RootState>();
