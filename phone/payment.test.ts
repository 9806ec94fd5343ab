import { skuOf } from '../backend/data/products';
import { fillCart, signIn, testBackend } from '../backend/testing';
import {
  loadWebView,
  goBack,
  failWebView,
  press,
  persistSession,
  findText,
  start,
  type,
} from './app';

const { shop } = testBackend();
const bank = '/payments/pages/';

test('a typed card pays once its bank has asked, whatever comes in between', async () => {
  const by = 'layla@example.com';
  fillCart(shop, { customer: by, items: { [skuOf('cushion', 'teal')]: 8 } });
  await persistSession(signIn(shop, by));
  await start();
  await press('UAE');
  await press('Cart');
  await press('CHECKOUT');
  await payByCard();
  await failWebView(bank);

  await payByCard();
  await loadWebView(bank);
  // The phone ends the app in the background.
  await start();
  await press('Cart');
  await press('CHECKOUT');

  await payByCard();
  await loadWebView(bank);
  await goBack();
  await press('Continue payment');
  await loadWebView(bank, 'answer=approve');
  await findText('Your order has been placed');
});

async function payByCard() {
  await press('Credit or debit card');
  await press('+ Add New Card');
  await type(/^Card number/, '4111111111140003');
  await type(/^MM/, '0130');
  await type(/^CVV/, '123');
  await press('PLACE ORDER');
  await loadWebView('/tokenization');
}
