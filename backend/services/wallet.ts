import { restService } from '../frame/rest';
import type { RestCall } from '../frame/rest';
import { plainMobile, requireCustomer } from '../shop/customers';
import { currencies, toAmount } from '../shop/money';
import type { Coins } from '../shop/money';
import { Refusal } from '../shop/state';
import { walletBalance, walletMoves } from '../shop/customers/wallets';
import type { WalletMove } from '../shop/customers/wallets';
import { countryOf, textOf } from './answers';

/** Store credit. The number in a question must be the caller's own. */
export const walletService = restService('wallet', '/wallet', {
  'POST /rest/v1/wallet/balance': (call) => {
    const { country, wallet, balance } = openWallet(call);
    return {
      data: {
        walletId: wallet?.walletId ?? '',
        currency: currencies[country],
        balance: toAmount(balance, country),
      },
    };
  },

  'POST /rest/v1/wallet/view': (call) => {
    const { country, balance, moves } = openWallet(call);
    const total = (mode: WalletMove['mode'], status: WalletMove['status']) =>
      toAmount(
        moves.reduce((sum, move) => sum + (isOf(move, mode, status) ? move.amount : 0), 0),
        country,
      );
    return {
      data: {
        currency: currencies[country],
        balance: {
          redeemableAmount: toAmount(balance, country),
          creditTotal: total('credit', 'completed'),
          creditPending: total('credit', 'pending'),
          debitTotal: total('debit', 'completed'),
          debitHold: total('debit', 'pending'),
        },
      },
    };
  },

  'POST /rest/v1/transaction/list-by-mobile': (call) => {
    const { country, moves } = openWallet(call);
    const { page, pageSize, status } = call.body;
    const shown = moves.filter((move) => status !== 'pending' || move.status === 'pending');
    const size = Number(pageSize) || 10;
    const currentPage = Number(page) || 0;
    const money = (coins: Coins) => toAmount(coins, country);
    return {
      data: {
        tabs: {
          history: {
            transactions: shown.slice(currentPage * size, (currentPage + 1) * size).map((move) => ({
              ...move,
              transactionNo: move.number,
              origin: 'online',
              currency: currencies[country],
              amount: money(move.amount),
              balance: money(move.balance),
              currentBalance: money(move.balance),
            })),
            pageInfo: { currentPage, totalPages: Math.ceil(shown.length / size) },
          },
        },
      },
    };
  },
});

const isOf = (move: WalletMove, mode: WalletMove['mode'], status: WalletMove['status']) =>
  move.mode === mode && move.status === status;

function openWallet(call: RestCall) {
  const customer = requireCustomer(call);
  const mobile = plainMobile(textOf(call.body.mobileNumber));
  if (!Object.values(customer.mobiles).includes(mobile)) {
    throw new Refusal('This mobile number is not yours', 403);
  }
  const country = countryOf(call);
  return {
    country,
    wallet: customer.wallets[country],
    balance: walletBalance(customer, country),
    moves: walletMoves(call.shop, customer, country),
  };
}
