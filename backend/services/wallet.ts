import { text } from '../data/text';
import { restService } from '../frame/rest';
import type { RestCall } from '../frame/rest';
import { balanceOf } from '../shop/accounts';
import type { Account, Move } from '../shop/accounts';
import { plainMobile, requireCustomer } from '../shop/customers';
import { currencies, toAmount } from '../shop/money';
import { heldIn, refundsOnTheWay } from '../shop/orders/pendingMoney';
import { Refusal } from '../shop/state';
import type { Country, Language, Text } from '../shop/types';
import { countryOf, textOf } from './answers';

/** Store credit. The number in a question must be the caller's own. */
export const walletService = restService('wallet', '/wallet', {
  'POST /rest/v1/wallet/balance': (call) => {
    const { country, wallet } = ownWallet(call);
    return {
      data: {
        walletId: wallet.number,
        currency: currencies[country],
        balance: toAmount(balanceOf(wallet), country),
      },
    };
  },

  'POST /rest/v1/wallet/view': (call) => {
    const { country, wallet, held, awaited } = ownWallet(call);
    const credits = wallet.moves.filter(({ amount }) => amount > 0);
    const debits = wallet.moves.filter((move) => move.amount < 0 && !held.includes(move));
    const total = (moves: Move[]) => toAmount(Math.abs(balanceOf({ moves })), country);
    return {
      data: {
        currency: currencies[country],
        balance: {
          redeemableAmount: toAmount(balanceOf(wallet), country),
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

interface Entry extends Move {
  number: string;
  status: 'approved' | 'hold' | 'pending';
  /** What the wallet held after it. */
  balance?: number;
}

/** The newest first. */
function historyOf({ moves }: Account, held: Move[]): Entry[] {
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

const writeAwaited = (move: Move, index: number): Entry => ({
  ...move,
  status: 'pending',
  number: `${move.order}-${index + 1}`,
});

function writeEntry(entry: Entry, country: Country, language: Language) {
  const { number, status, amount, balance, why, order = '', at, expiresAt } = entry;
  const left = balance === undefined ? undefined : toAmount(balance, country);
  return {
    id: number,
    transactionNo: number,
    title: titles[why][language].replace('{order}', order).trim(),
    mode: amount < 0 ? 'debit' : 'credit',
    status,
    createdAt: at.toISOString(),
    expiryAt: expiresAt?.toISOString(),
    origin: 'online',
    currency: currencies[country],
    amount: toAmount(Math.abs(amount), country),
    balance: left,
    currentBalance: left,
  };
}

const titles: Record<Move['why'], Text> = {
  loaded: text('Added to your wallet', 'أُضيف إلى محفظتك'),
  earned: text('Added to your wallet', 'أُضيف إلى محفظتك'),
  paid: text('Paid for an order {order}', 'دفعة مقابل طلب {order}'),
  'given back': text('Refund {order}', 'استرداد {order}'),
  'taken back': text('Taken back {order}', 'سحب مبلغ مُعاد {order}'),
};

function ownWallet(call: RestCall) {
  const customer = requireCustomer(call);
  const mobile = plainMobile(textOf(call.body.mobileNumber));
  if (!Object.values(customer.mobiles).includes(mobile)) {
    throw new Refusal('This mobile number is not yours', 403);
  }
  const country = countryOf(call);
  const wallet: Account = customer.wallets[country] ?? { number: '', moves: [] };
  return {
    country,
    wallet,
    held: heldIn(call.shop, wallet),
    awaited: refundsOnTheWay(call.shop, customer, country),
  };
}
