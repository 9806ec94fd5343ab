import { join } from 'node:path';
import { buffer } from 'node:stream/consumers';

import { lineTotalOf, isCharge, sumOf } from '../../shop/bill';
import { balanceTypes } from '../../shop/cart/balances';
import { formatMoney } from '../../shop/money';
import type { MinorUnits } from '../../shop/money';
import type { ShipmentWithOrder } from '../../shop/orders';
import { linesOf } from '../../shop/orders/order';
import type { OrderedLine } from '../../shop/orders/order';
import { refundedTotalOf, netPaidFrom } from '../../shop/orders/refunds';

/** Creates the invoice of a shipment. Its amounts add up to the order total. */
export function createInvoicePdf({ order, shipment }: ShipmentWithOrder): Promise<Buffer> {
  const { receiver, reference, createdAt, bill, country } = order;
  const money = (minorUnits: MinorUnits) => formatMoney(minorUnits, country);
  const totalOfLines = (lines: OrderedLine[]) =>
    lines.reduce((sum, line) => sum + lineTotalOf(bill, line), 0);
  const shipmentTotal = totalOfLines(shipment.lines);
  const itemsTotal = totalOfLines(linesOf(order));
  const redeemed = balanceTypes.reduce(
    (sum, balanceType) => sum + netPaidFrom(order, balanceType),
    0,
  );
  const otherAmounts: [name: string, amount: MinorUnits][] = [
    ['Other shipments', itemsTotal - shipmentTotal],
    ['Shipping, services and charges', sumOf(bill.filter(isCharge))],
    ['Cancelled or returned', -refundedTotalOf(order)],
    ['Paid with gift card, points and wallet', -redeemed],
  ];

  return createPdf([
    'Velmora Home',
    'Tax invoice',
    '',
    `Order ${reference}, shipment ${shipment.number}`,
    `Placed on ${createdAt.slice(0, 10)}`,
    `${receiver.firstName} ${receiver.lastName}`,
    receiver.address1,
    '',
    ...shipment.lines.map(
      (line) => `${line.qty} x ${line.name.en}: ${money(lineTotalOf(bill, line))}`,
    ),
    '',
    `Shipment total: ${money(shipmentTotal)}`,
    ...otherAmounts
      .filter(([, amount]) => amount !== 0)
      .map(([name, minorUnits]) => `${name}: ${money(minorUnits)}`),
    `Order total: ${money(netPaidFrom(order, 'method'))}`,
  ]);
}

/** Supports Latin and Arabic. */
const font = join(__dirname, '../../../src/assets/fonts/Almarai-Regular.ttf');

async function createPdf(lines: string[]): Promise<Buffer> {
  const { default: Pdf } = await import('pdfkit');
  const page = new Pdf({ size: 'A4', margin: 56, font });
  for (const [index, line] of lines.entries()) {
    let x = 56;
    for (const part of toVisualOrder(line)) {
      // With `features`, pdfkit shapes the text as a whole instead of word by word.
      page.text(part, x, 56 + index * 20, { lineBreak: false, features: ['liga'] });
      x += page.widthOfString(part, { features: ['liga'] });
    }
  }
  page.end();
  return buffer(page);
}

/** Splits a line into runs of the same direction, in reverse order if it starts with Arabic. */
function toVisualOrder(line: string): string[] {
  const parts = line.match(sameDirection) ?? [];
  return /^\p{Script=Arabic}/u.test(line) ? parts.toReversed() : parts;
}

const sameDirection =
  /\p{Script=Arabic}+(\s+\p{Script=Arabic}+)*|[^\p{Script=Arabic}\s]+(\s+[^\p{Script=Arabic}\s]+)*|\s+/gu;
