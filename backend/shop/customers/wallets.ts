/*
 * Finds a customer's wallet for a country, and stores an empty one if needed.
 */
import type { BalanceAccount } from '../balanceAccounts';
import type { Country, Customer } from '../types';
import { newId } from '.';

export const findOrCreateWallet = ({ wallets }: Customer, country: Country): BalanceAccount =>
  (wallets[country] ??= { number: newId(), transactions: [] });
