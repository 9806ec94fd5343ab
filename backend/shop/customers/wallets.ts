import type { BalanceAccount } from '../balanceAccounts';
import type { Country, Customer } from '../types';
import { newId } from '.';

/** The customer's wallet in a country; the first money that goes there opens it. */
export const findOrCreateWallet = ({ wallets }: Customer, country: Country): BalanceAccount =>
  (wallets[country] ??= { number: newId(), transactions: [] });
