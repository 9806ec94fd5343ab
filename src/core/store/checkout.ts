import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { renderCartData } from '#/core/cart/group';
import type { CartModifiedData, CartOutput, PaymentMethodRecord } from '#/core/records/cart';
import type { InstallmentsDocument } from '#/core/records/payments';
import type { PaymentOrderEntry } from '#/core/records/remoteConfig';

import { setCountry, setLogout } from './auth';

interface CheckoutState {
  /** Empty if there is no cart. */
  cartData: Partial<CartOutput>;
  /** Cart items grouped by promotion, or null without a cart. */
  cartModifiedData: CartModifiedData | null;
  cartItemsLoading: boolean;

  /** Available payment methods, in the country’s display order. */
  paymentTypes: PaymentMethodRecord[];
  paymentsOrder?: string[];
  paymentsEnabledRemoteConfig?: Record<string, PaymentOrderEntry>;
  paymentLoading: boolean;

  /** Instalment plans for the total. Card data is never stored here. */
  payfortInstallments?: InstallmentsDocument;
}

const initialState: CheckoutState = {
  cartData: {},
  cartModifiedData: null,
  cartItemsLoading: true,
  paymentTypes: [],
  paymentLoading: false,
};

const slice = createSlice({
  name: 'checkout',
  initialState,
  reducers: {
    setCartData(state, { payload }: PayloadAction<Partial<CartOutput> | null | undefined>) {
      state.cartData = payload ?? {};
      state.cartModifiedData = payload?.items ? renderCartData(payload.items) : null;
      state.cartItemsLoading = false;
    },
    removeCartLoader(state) {
      state.cartItemsLoading = false;
    },

    /** Takes effect with the next `setPaymentTypes`. */
    setPaymentsOrder(state, { payload }: PayloadAction<PaymentOrderEntry[] | undefined>) {
      state.paymentsOrder = payload?.map((entry) => entry.method);
      state.paymentsEnabledRemoteConfig = Object.fromEntries(
        (payload ?? []).map((entry) => [entry.method, entry]),
      );
    },
    setPaymentTypes(state, { payload }: PayloadAction<PaymentMethodRecord[]>) {
      state.paymentTypes = state.paymentsOrder
        ? sortPaymentMethods(payload, state.paymentsOrder, state.paymentsEnabledRemoteConfig)
        : payload;
    },
    setPaymentLoader(state, { payload }: PayloadAction<boolean>) {
      state.paymentLoading = payload;
    },

    setInstallments(state, { payload }: PayloadAction<InstallmentsDocument | undefined>) {
      if (payload) state.payfortInstallments = payload;
    },
  },
  extraReducers: (builder) =>
    builder
      // Instalment plans differ by country.
      .addCase(setCountry, (state) => void delete state.payfortInstallments)
      .addCase(setLogout, (state) => ({
        ...initialState,
        cartItemsLoading: false,
        paymentsOrder: state.paymentsOrder,
        paymentsEnabledRemoteConfig: state.paymentsEnabledRemoteConfig,
      })),
});

/** For duplicate entries, the first one sets the position, the last one the enabled flag. */
function sortPaymentMethods(
  methods: PaymentMethodRecord[],
  order: string[],
  entries: Record<string, PaymentOrderEntry> = {},
) {
  const getIndex = (method: PaymentMethodRecord) => order.indexOf(method.code ?? '');
  return methods
    .filter((method) => entries[method.code ?? '']?.enabled === true)
    .sort((one, other) => getIndex(one) - getIndex(other));
}

export const checkout = slice.reducer;
export const {
  setCartData,
  removeCartLoader,
  setPaymentsOrder,
  setPaymentTypes,
  setPaymentLoader,
  setInstallments,
} = slice.actions;
