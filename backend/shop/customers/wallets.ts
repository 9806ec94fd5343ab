import type { Account } from '../accounts';
import type { Country, Customer } from '../types';
import { newId } from '.';

/** The customer's wallet in a country; the first money that goes there opens it. */
export const openWallet = ({ wallets }: Customer, country: Country): Account =>
  (wallets[country] ??= { number: newId(), moves: [] });
