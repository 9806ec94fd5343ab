import { text } from '../data/text';
import { restService } from '../http/rest';
import type { RestContext } from '../http/rest';
import { balanceOf } from '../shop/balanceAccounts';
import type { BalanceAccount, Transaction } from '../shop/balanceAccounts';
import { normalizeMobile, requireCustomer } from '../shop/customers';
import { currencies, fromMinorUnits } from '../shop/money';
import { heldTransactionsOf, pendingRefunds } from '../shop/orders/pendingTransactions';
import { ApiError } from '../shop/state';
import type { Country, Language, Text } from '../shop/types';
import { countryOf, asString } from './responses';

/** Store credit. Customers can only query their own mobile number. */
export const walletService = restService('wallet', '/wallet', {
  'POST /rest/v1/wallet/balance': (context) => {
    const { country, wallet } = requireOwnWallet(context);
    return {
      data: {
        walletId: wallet.number,
        currency: currencies[country],
        balance: fromMinorUnits(balanceOf(wallet), country),
      },
    };
  },

  'POST /rest/v1/wallet/view': (context) => {
    const { country, wallet, heldTransactions, pendingRefunds } = requireOwnWallet(context);
    const credits = wallet.transactions.filter(({ amount }) => amount > 0);
    const debits = wallet.transactions.filter(
      (transaction) => transaction.amount < 0 && !heldTransactions.includes(transaction),
    );
    const total = (transactions: Transaction[]) =>
      fromMinorUnits(Math.abs(balanceOf({ transactions })), country);
    return {
      data: {
        currency: currencies[country],
        balance: {
          redeemableAmount: fromMinorUnits(balanceOf(wallet), country),
          creditTotal: total(credits),
          creditPending: total(pendingRefunds),
          debitTotal: total(debits),
          debitHold: total(heldTransactions),
        },
      },
    };
  },

  'POST /rest/v1/transaction/list-by-mobile': (context) => {
    const { country, wallet, heldTransactions, pendingRefunds } = requireOwnWallet(context);
    const { page, pageSize, status } = context.body;
    const history = historyOf(wallet, heldTransactions);
    const entries =
      status === 'pending'
        ? [
            ...pendingRefunds.map(toPendingEntry),
            ...history.filter((entry) => entry.status === 'hold'),
          ]
        : history;
    const size = Number(pageSize) || 10;
    const currentPage = Number(page) || 0;
    return {
      data: {
        tabs: {
          history: {
            transactions: entries
              .slice(currentPage * size, (currentPage + 1) * size)
              .map((entry) => toTransactionRecord(entry, country, context.language)),
            pageInfo: { currentPage, totalPages: Math.ceil(entries.length / size) },
          },
        },
      },
    };
  },
});

interface Entry extends Transaction {
  number: string;
  status: 'approved' | 'hold' | 'pending';
  /** Balance after the transaction. */
  balance?: number;
}

/** Newest first, with the running balance. */
function historyOf({ transactions }: BalanceAccount, heldTransactions: Transaction[]): Entry[] {
  let balance = 0;
  return transactions
    .toReversed()
    .map((transaction, index): Entry => {
      balance += transaction.amount;
      const status = heldTransactions.includes(transaction) ? 'hold' : 'approved';
      return { ...transaction, balance, status, number: `WT${100_001 + index}` };
    })
    .toReversed();
}

const toPendingEntry = (transaction: Transaction, index: number): Entry => ({
  ...transaction,
  status: 'pending',
  number: `${transaction.order}-${index + 1}`,
});

function toTransactionRecord(entry: Entry, country: Country, language: Language) {
  const { number, status, amount, balance, type, order = '', at, expiresAt } = entry;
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

const titles: Record<Transaction['type'], Text> = {
  loaded: text('Added to your wallet', 'أُضيف إلى محفظتك'),
  earned: text('Added to your wallet', 'أُضيف إلى محفظتك'),
  paid: text('Order payment {order}', 'دفعة مقابل طلب {order}'),
  refunded: text('Refund {order}', 'استرداد {order}'),
  reversed: text('Refund reversal {order}', 'سحب مبلغ مُعاد {order}'),
};

function requireOwnWallet(context: RestContext) {
  const customer = requireCustomer(context);
  const country = countryOf(context);
  const mobile = normalizeMobile(asString(context.body.mobileNumber), country);
  if (!Object.values(customer.mobiles).includes(mobile)) {
    throw new ApiError('This mobile number is not yours', 403);
  }
  const wallet: BalanceAccount = customer.wallets[country] ?? { number: '', transactions: [] };
  return {
    country,
    wallet,
    heldTransactions: heldTransactionsOf(context.shop, wallet),
    pendingRefunds: pendingRefunds(context.shop, customer, country),
  };
}
