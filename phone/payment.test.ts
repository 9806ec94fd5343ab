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
const bankPage = '/payments/pages/';

test('a card payment with 3-D Secure survives a failed page, an app restart and going back', async () => {
  const email = 'layla@example.com';
  fillCart(shop, { customer: email, items: { [skuOf('cushion', 'teal')]: 8 } });
  await persistSession(signIn(shop, email));
  await start();
  await press('UAE');
  await press('Cart');
  await press('CHECKOUT');
  await payByCard();
  await failWebView(bankPage);
  await press('Try again');
  await loadWebView(bankPage);
  // The system kills the app in the background.
  await start();
  await press('Cart');
  await press('GET MY ITEMS BACK');
  await press('CHECKOUT');

  await payByCard();
  await loadWebView(bankPage);
  await goBack();
  await press('Continue payment');
  await loadWebView(bankPage, 'answer=approve');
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
