/*
 * Shows a customer's store credit in three views: the balance, totals by status, and a paged list
 * of transactions. Each route first checks that the mobile number in the request belongs to the
 * signed-in customer. The totals and the list share one set of entries, which merges the wallet's
 * own transactions with refunds that aren't credited yet. Amounts stay in minor units until
 * they're written to the response.
 */
import { text } from '../data/text';
import { restService } from '../http/rest';
import type { RestContext } from '../http/rest';
import { balanceOf } from '../shop/balanceAccounts';
import type { Transaction } from '../shop/balanceAccounts';
import { findOrCreateWallet, normalizeMobile, requireCustomer } from '../shop/customers';
import { currencies, fromMinorUnits } from '../shop/money';
import { heldTransactionsOf, pendingRefunds } from '../shop/orders/pendingTransactions';
import { ApiError } from '../shop/state';
import type { Country, Customer, Language, Text } from '../shop/types';
import { countryOf, asString } from './responses';

/** Store credit. Customers can only query their own mobile number. */
export const walletService = restService('wallet', '/wallet', {
  'POST /rest/v1/wallet/balance': (context) => {
    const { customer, country } = requireOwner(context);
    // A customer without a wallet in this country gets one here, so even this query can change the
    // shop state.
    const wallet = findOrCreateWallet(customer, country);
    return {
      data: {
        walletId: wallet.number,
        currency: currencies[country],
        balance: fromMinorUnits(balanceOf(wallet), country),
      },
    };
  },

  'POST /rest/v1/wallet/view': (context) => {
    const { customer, country } = requireOwner(context);
    const entries = entriesOf(context, customer, country);
    // Adds up the entries that pass the filter. Debits have negative amounts, and Math.abs reports
    // them as positive totals.
    const total = (isIncluded: (entry: Entry) => boolean) =>
      fromMinorUnits(Math.abs(balanceOf({ transactions: entries.filter(isIncluded) })), country);
    // Held payments already reduce the redeemable amount, but pending refunds don't raise it yet.
    // With an approved credit of 100, a held debit of 30 and a pending refund of 20, the first two
    // count as redeemable, the refund only as creditPending and the debit also as debitHold.
    return {
      data: {
        currency: currencies[country],
        balance: {
          redeemableAmount: total(({ status }) => status !== 'pending'),
          creditTotal: total(({ status, amount }) => status === 'approved' && amount > 0),
          creditPending: total(({ status }) => status === 'pending'),
          debitTotal: total(({ status, amount }) => status === 'approved' && amount < 0),
          debitHold: total(({ status }) => status === 'hold'),
        },
      },
    };
  },

  'POST /rest/v1/transaction/list-by-mobile': (context) => {
    const { customer, country } = requireOwner(context);
    // Names the status to leave out rather than the one to show, so held entries appear in both
    // lists.
    const hiddenStatus = context.body.status === 'pending' ? 'approved' : 'pending';
    const entries = entriesOf(context, customer, country).filter(
      ({ status }) => status !== hiddenStatus,
    );
    // A missing, zero or non-numeric page size becomes 10.
    const pageSize = Number(context.body.pageSize) || 10;
    // Pages count from 0: page 2 with 10 entries a page starts at entry 20.
    const currentPage = Number(context.body.page) || 0;
    const start = currentPage * pageSize;
    // The page count comes from the filtered entries, so 25 of them make 3 pages and none make 0.
    // A page past the end returns an empty list.
    return {
      data: {
        tabs: {
          history: {
            transactions: entries
              .slice(start, start + pageSize)
              .map((entry) => toTransactionRecord(entry, country, context.language)),
            pageInfo: { currentPage, totalPages: Math.ceil(entries.length / pageSize) },
          },
        },
      },
    };
  },
});

/**
 * Gives the routes a customer and a country to work with, or throws. The country has to be known
 * before the number can be normalized.
 */
function requireOwner(context: RestContext) {
  const customer = requireCustomer(context);
  const country = countryOf(context);
  const mobile = normalizeMobile(asString(context.body.mobileNumber), country);
  // Any of the customer's saved numbers will do, not just the one for the requested country.
  if (!Object.values(customer.mobiles).includes(mobile)) {
    throw new ApiError('This mobile number is not yours', 403);
  }
  return { customer, country };
}

/**
 * A wallet transaction with the details that the app shows but the wallet doesn't store. They're
 * computed anew for each request.
 */
interface Entry extends Transaction {
  /**
   * "WT" and a counter for wallet transactions, or the order and a counter for pending refunds.
   */
  number: string;
  /** "hold" until an order is paid, "pending" until a refund is credited. */
  status: 'approved' | 'hold' | 'pending';
  /** The balance after the transaction. */
  balance?: number;
}

/** Newest first, starting with pending refunds. */
function entriesOf({ shop }: RestContext, customer: Customer, country: Country): Entry[] {
  const wallet = findOrCreateWallet(customer, country);
  // These must be the same objects as in wallet.transactions, because the lookup below compares by
  // identity; copies would show up as approved.
  const held = heldTransactionsOf(shop, wallet);
  let balance = 0;
  // The wallet lists its newest transaction first, but a running balance has to start with the
  // oldest. Oldest first, amounts of 100 and -30 get balances of 100 and 70 and the numbers
  // WT100001 and WT100002. Counting from the oldest also keeps a transaction's number the same
  // when newer ones are added.
  const history = wallet.transactions.toReversed().map((transaction, index): Entry => {
    balance += transaction.amount;
    const status = held.includes(transaction) ? 'hold' : 'approved';
    return { ...transaction, balance, status, number: `WT${100_001 + index}` };
  });
  // These get no balance, since the money isn't in the wallet yet. The counter runs across all
  // pending refunds and doesn't restart for each order: refunds for orders A and B become A-1 and
  // B-2.
  const pending = pendingRefunds(shop, customer, country).map((refund, index): Entry => ({
    ...refund,
    status: 'pending',
    number: `${refund.order}-${index + 1}`,
  }));
  // Turns the history back to newest first after the balances were computed from the oldest.
  return [...pending, ...history.toReversed()];
}

/**
 * The sign of the amount moves into mode, so amount itself is never negative in the response. An
 * amount of zero counts as credit.
 */
function toTransactionRecord(entry: Entry, country: Country, language: Language) {
  const { number, status, amount, balance, type, order = '', at, expiresAt } = entry;
  // Compares with undefined because a balance of 0 is valid and must still be reported.
  const balanceAmount = balance === undefined ? undefined : fromMinorUnits(balance, country);
  return {
    id: number,
    transactionNo: number,
    title: titles[type][language].replace('{order}', order).trim(),
    mode: amount < 0 ? 'debit' : 'credit',
    status,
    createdAt: at.toISOString(),
    expiryAt: expiresAt?.toISOString(),
    origin: 'online',
    currency: currencies[country],
    amount: fromMinorUnits(Math.abs(amount), country),
    balance: balanceAmount,
    currentBalance: balanceAmount,
  };
}

/**
 * The record type requires a title for every transaction type. toTransactionRecord fills in
 * {order}; without an order, it becomes empty and the trim removes the space left behind, so
 * "Refund {order}" reads "Refund".
 */
const titles: Record<Transaction['type'], Text> = {
  loaded: text('Added to your wallet', 'أُضيف إلى محفظتك'),
  earned: text('Added to your wallet', 'أُضيف إلى محفظتك'),
  paid: text('Order payment {order}', 'دفعة مقابل طلب {order}'),
  refunded: text('Refund {order}', 'استرداد {order}'),
  reversed: text('Refund reversal {order}', 'سحب مبلغ مُعاد {order}'),
};
