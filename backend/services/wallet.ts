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

/** Store credit. The number in a question must be the caller's own. */
export const walletService = restService('wallet', '/wallet', {
  'POST /rest/v1/wallet/balance': (call) => {
    const { country, wallet } = ownWallet(call);
    return {
      data: {
        walletId: wallet.number,
        currency: currencies[country],
        balance: fromMinorUnits(balanceOf(wallet), country),
      },
    };
  },

  'POST /rest/v1/wallet/view': (call) => {
    const { country, wallet, held, awaited } = ownWallet(call);
    const credits = wallet.transactions.filter(({ amount }) => amount > 0);
    const debits = wallet.transactions.filter((move) => move.amount < 0 && !held.includes(move));
    const total = (moves: Transaction[]) =>
      fromMinorUnits(Math.abs(balanceOf({ transactions: moves })), country);
    return {
      data: {
        currency: currencies[country],
        balance: {
          redeemableAmount: fromMinorUnits(balanceOf(wallet), country),
          creditTotal: total(credits),
          creditPending: total(awaited),
          debitTotal: total(debits),
          debitHold: total(held),
        },
      },
    };
  },

  'POST /rest/v1/transaction/list-by-mobile': (call) => {
    const { country, wallet, held, awaited } = ownWallet(call);
    const { page, pageSize, status } = call.body;
    const history = historyOf(wallet, held);
    const shown =
      status === 'pending'
        ? [...awaited.map(writeAwaited), ...history.filter((entry) => entry.status === 'hold')]
        : history;
    const size = Number(pageSize) || 10;
    const currentPage = Number(page) || 0;
    return {
      data: {
        tabs: {
          history: {
            transactions: shown
              .slice(currentPage * size, (currentPage + 1) * size)
              .map((entry) => writeEntry(entry, country, call.language)),
            pageInfo: { currentPage, totalPages: Math.ceil(shown.length / size) },
          },
        },
      },
    };
  },
});

interface Entry extends Transaction {
  number: string;
  status: 'approved' | 'hold' | 'pending';
  /** What the wallet held after it. */
  balance?: number;
}

/** The newest first. */
function historyOf({ transactions: moves }: BalanceAccount, held: Transaction[]): Entry[] {
  let balance = 0;
  return moves
    .toReversed()
    .map((move, index): Entry => {
      balance += move.amount;
      const status = held.includes(move) ? 'hold' : 'approved';
      return { ...move, balance, status, number: `WT${100_001 + index}` };
    })
    .toReversed();
}

const writeAwaited = (move: Transaction, index: number): Entry => ({
  ...move,
  status: 'pending',
  number: `${move.order}-${index + 1}`,
});

function writeEntry(entry: Entry, country: Country, language: Language) {
  const { number, status, amount, balance, type, order = '', at, expiresAt } = entry;
  const left = balance === undefined ? undefined : fromMinorUnits(balance, country);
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
    balance: left,
    currentBalance: left,
  };
}

const titles: Record<Transaction['type'], Text> = {
  loaded: text('Added to your wallet', 'أُضيف إلى محفظتك'),
  earned: text('Added to your wallet', 'أُضيف إلى محفظتك'),
  paid: text('Order payment {order}', 'دفعة مقابل طلب {order}'),
  refunded: text('Refund {order}', 'استرداد {order}'),
  reversed: text('Refund reversal {order}', 'سحب مبلغ مُعاد {order}'),
};

function ownWallet(call: RestContext) {
  const customer = requireCustomer(call);
  const mobile = normalizeMobile(asString(call.body.mobileNumber));
  if (!Object.values(customer.mobiles).includes(mobile)) {
    throw new ApiError('This mobile number is not yours', 403);
  }
  const country = countryOf(call);
  const wallet: BalanceAccount = customer.wallets[country] ?? { number: '', transactions: [] };
  return {
    country,
    wallet,
    held: heldTransactionsOf(call.shop, wallet),
    awaited: pendingRefunds(call.shop, customer, country),
  };
}
