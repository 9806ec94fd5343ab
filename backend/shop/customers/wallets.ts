import type { Account } from '../accounts';
import { newId } from '.';
import type { Country, Customer } from '../types';

/** The customer's wallet in a country; the first money that goes there opens it. */
export const openWallet = ({ wallets }: Customer, country: Country): Account =>
  (wallets[country] ??= { number: newId(), moves: [] });
