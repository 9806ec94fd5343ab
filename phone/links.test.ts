import { collectedEvents } from '../backend/shop/collectedEvents';
import { testBackend } from '../backend/testing';
import { press, findText, start, waitForRestart } from './app';

const link = 'dovuziroroz://app/ae/en/landing/new-season';

jest.mock('#/platform/links', () => {
  const actual = jest.requireActual('#/platform/links');
  return { ...actual, links: { ...actual.links, getInitialLink: async () => link } };
});

const { shop } = testBackend();
beforeEach(start);

const countOpenedLinks = () =>
  JSON.stringify(collectedEvents(shop).get('attribution') ?? []).split(link).length - 1;

test('changing the language doesn’t open the launch link again', async () => {
  const restarted = waitForRestart();
  await press('UAE');
  await press('Back');
  await press('Me');
  await press('العربية');
  await restarted;

  await start();
  await findText('تسوق حسب الفئة');
  await new Promise((resolve) => setTimeout(resolve, 2000));
  expect(countOpenedLinks()).toBe(1);
});
