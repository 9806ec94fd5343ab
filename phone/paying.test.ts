import { skuOf } from '../backend/data/products';
import { fillCart, signIn, testBackend } from '../backend/testing';
import { browse, press, rememberCustomer, see, start, type } from './app';

const { shop } = testBackend();

test('a typed card pays once its bank has asked', async () => {
  const by = 'layla@example.com';
  fillCart(shop, { by, goods: { [skuOf('cushion', 'teal')]: 8 } });
  await rememberCustomer(signIn(shop, by));
  await start();
  await press('UAE');
  await press('Cart');
  await press('CHECKOUT');

  await press('Credit or debit card');
  await press('+ Add New Card');
  await type(/^Card number/, '4111111111140003');
  await type(/^MM/, '0130');
  await type(/^CVV/, '123');
  await press('PLACE ORDER');
  await browse('/tokenization');
  await browse('/payments/pages/', 'answer=approve');
  await see('Your order is placed');
});
