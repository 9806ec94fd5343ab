import { combineReducers, configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { useSelector } from 'react-redux';

import { analytic } from './analytic';
import { auth, setLogout } from './auth';
import { checkout } from './checkout';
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
  general,
  analytic,
  persistableData,
});

export type RootState = ReturnType<typeof slices>;

/** Slices that aren’t reset on sign-out. They clear personal data themselves. */
const slicesKeptOnLogout = [
  'auth',
  'cart',
  'general',
  'screens',
  'landing',
  'ideas',
  'plp',
  'pdp',
  'analytic',
  'persistableData',
] as const satisfies (keyof RootState)[];

export function reducer(state: RootState | undefined, action: UnknownAction) {
  if (!state || !setLogout.match(action)) return slices(state, action);
  const remainingState = Object.fromEntries(slicesKeptOnLogout.map((name) => [name, state[name]]));
  return slices(remainingState as unknown as RootState, action);
}

/** Milliseconds after which the development checks warn that they’re slow. */
const checkOptions = { warnAfter: 128 };

export const store = configureStore({
  reducer,
  middleware: (getDefaultMiddleware) =>
    getDefaultMiddleware({ immutableCheck: checkOptions, serializableCheck: checkOptions }).concat(
      effects,
    ),
});

export const useAppSelector = useSelector.withTypes<RootState>();
