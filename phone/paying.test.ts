import { skuOf } from '../backend/data/products';
import { fillCart, signIn, testBackend } from '../backend/testing';
import { browse, goBack, loseConnection, press, rememberCustomer, see, start, type } from './app';

const { shop } = testBackend();
const bank = '/payments/pages/';

test('a typed card pays once its bank has asked, whatever comes in between', async () => {
  const by = 'layla@example.com';
  fillCart(shop, { by, goods: { [skuOf('cushion', 'teal')]: 8 } });
  await rememberCustomer(signIn(shop, by));
  await start();
  await press('UAE');
  await press('Cart');
  await press('CHECKOUT');
  await payByCard();
  await loseConnection(bank);

  await payByCard();
  await browse(bank);
  // The phone ends the app in the background.
  await start();
  await press('Cart');
  await press('CHECKOUT');

  await payByCard();
  await browse(bank);
  await goBack();
  await press('Continue payment');
  await browse(bank, 'answer=approve');
  await see('Your order is placed');
});

async function payByCard() {
  await press('Credit or debit card');
  await press('+ Add New Card');
  await type(/^Card number/, '4111111111140003');
  await type(/^MM/, '0130');
  await type(/^CVV/, '123');
  await press('PLACE ORDER');
  await browse('/tokenization');
}
