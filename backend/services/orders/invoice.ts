import { join } from 'node:path';
import { buffer } from 'node:stream/consumers';

import { isCharge, lineTotalOf, sumOf } from '../../shop/bill';
import { balanceTypes } from '../../shop/cart/balances';
import { formatMoney } from '../../shop/money';
import type { MinorUnits } from '../../shop/money';
import { linesOf } from '../../shop/orders/order';
import type { Order } from '../../shop/orders/order';

/** Supports Latin and Arabic. */
const font = join(__dirname, '../../../src/assets/fonts/Almarai-Regular.ttf');

export async function createInvoicePdf(order: Order): Promise<Uint8Array<ArrayBuffer>> {
  const { receiver, reference, createdAt, bill, country } = order;
  const amounts: [name: string, amount: MinorUnits][] = [
    ...linesOf(order).map((line): [string, MinorUnits] => [
      `${line.qty} x ${line.name.en}`,
      lineTotalOf(bill, line),
    ]),
    ['Shipping, services and charges', sumOf(bill.filter(isCharge))],
    ['Paid with gift card, points and wallet', sumOf(bill, ...balanceTypes)],
    ['Total', sumOf(bill)],
  ];

  const { default: Pdf } = await import('pdfkit');
  const page = new Pdf({ font });
  for (const line of [
    'Velmora Home: tax invoice',
    `Order ${reference}, ${createdAt.slice(0, 10)}`,
    `${receiver.firstName} ${receiver.lastName}`,
    ...amounts.map(([name, amount]) => `${name}: ${formatMoney(amount, country)}`),
  ]) {
    // With `features`, Arabic names are shaped as a whole instead of word by word.
    page.text(line, { features: ['liga'] });
  }
  page.end();
  return new Uint8Array(await buffer(page));
}
