import { text } from '../data/text';
import { restService } from '../frame/rest';
import type { RestCall } from '../frame/rest';
import { balanceOf } from '../shop/accounts';
import type { Account, Move } from '../shop/accounts';
import { plainMobile, requireCustomer } from '../shop/customers';
import { currencies, toAmount } from '../shop/money';
import type { Coins } from '../shop/money';
import { Refusal } from '../shop/state';
import type { Country, Text } from '../shop/types';
import { countryOf, textOf } from './answers';

/** Store credit. The number in a question must be the caller's own. */
export const walletService = restService('wallet', '/wallet', {
  'POST /rest/v1/wallet/balance': (call) => {
    const { country, wallet } = openWallet(call);
    return {
      data: {
        walletId: wallet.number,
        currency: currencies[country],
        balance: toAmount(balanceOf(wallet), country),
      },
    };
  },

  'POST /rest/v1/wallet/view': (call) => {
    const { country, wallet } = openWallet(call);
    const credits = wallet.moves.filter(({ amount }) => amount > 0);
    const credited = balanceOf({ moves: credits });
    const balance = balanceOf(wallet);
    return {
      data: {
        currency: currencies[country],
        balance: {
          redeemableAmount: toAmount(balance, country),
          creditTotal: toAmount(credited, country),
          creditPending: 0,
          debitTotal: toAmount(credited - balance, country),
          debitHold: 0,
        },
      },
    };
  },

  'POST /rest/v1/transaction/list-by-mobile': (call) => {
    const { country, wallet } = openWallet(call);
    const { page, pageSize, status } = call.body;
    // Money moves at once here, so nothing is ever pending.
    const shown = status === 'pending' ? [] : historyOf(wallet);
    const size = Number(pageSize) || 10;
    const currentPage = Number(page) || 0;
    const money = (coins: Coins) => toAmount(coins, country);
    return {
      data: {
        tabs: {
          history: {
            transactions: shown
              .slice(currentPage * size, (currentPage + 1) * size)
              .map(({ number, amount, why, order = '', at, balance }) => ({
                id: number,
                transactionNo: number,
                title: titles[why][call.language].replace('{order}', order).trim(),
                mode: amount < 0 ? 'debit' : 'credit',
                status: 'completed',
                createdAt: at.toISOString(),
                origin: 'online',
                currency: currencies[country],
                amount: money(Math.abs(amount)),
                balance: money(balance),
                currentBalance: money(balance),
              })),
            pageInfo: { currentPage, totalPages: Math.ceil(shown.length / size) },
          },
        },
      },
    };
  },
});

/** Each move with what the wallet held after it, the newest first. */
function historyOf({ moves }: Account) {
  let balance = 0;
  return moves
    .toReversed()
    .map((move, index) => {
      balance += move.amount;
      return { ...move, balance, number: `WT${100_001 + index}` };
    })
    .toReversed();
}

const titles: Record<Move['why'], Text> = {
  loaded: text('Added to your wallet', 'أُضيف إلى محفظتك'),
  earned: text('Added to your wallet', 'أُضيف إلى محفظتك'),
  paid: text('Paid for an order {order}', 'دُفع لطلب {order}'),
  'given back': text('Refund {order}', 'استرداد {order}'),
  'taken back': text('Taken back {order}', 'تم سحبه {order}'),
};

function openWallet(call: RestCall): { country: Country; wallet: Account } {
  const customer = requireCustomer(call);
  const mobile = plainMobile(textOf(call.body.mobileNumber));
  if (!Object.values(customer.mobiles).includes(mobile)) {
    throw new Refusal('This mobile number is not yours', 403);
  }
  const country = countryOf(call);
  return { country, wallet: customer.wallets[country] ?? { number: '', moves: [] } };
}
