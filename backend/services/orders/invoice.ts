import { costOf, sumOf } from '../../shop/bill';
import { purseNames } from '../../shop/cart/purses';
import { writeMoney } from '../../shop/money';
import type { Coins } from '../../shop/money';
import type { Parcel } from '../../shop/orders';
import { linesOf } from '../../shop/orders/order';
import type { OrderedLine } from '../../shop/orders/order';
import type { Refund } from '../../shop/orders/refunds';

/** The invoice of a parcel as a PDF of one page. What it lists adds up to the order's total. */
export function writeInvoice({ order, shipment }: Parcel): string {
  const { receiver, reference, createdAt, bill, country } = order;
  const money = (coins: Coins) => writeMoney(coins, country);
  const cost = (lines: OrderedLine[]) => lines.reduce((sum, line) => sum + costOf(bill, line), 0);
  const here = cost(shipment.lines);
  const goods = cost(linesOf(order));
  const back = (isWanted: (refund: Refund) => boolean) =>
    order.refunds.filter(isWanted).reduce((sum, { amount }) => sum + amount, 0);
  const credit = sumOf(bill, ...purseNames);
  const rest: [name: string, amount: Coins][] = [
    ['Other shipments', goods - here],
    ['Delivery, services and charges', sumOf(bill) - goods - credit],
    ['Cancelled or returned', -back(() => true)],
    ['Paid with gift card, points and wallet', credit + back(({ way }) => way !== 'method')],
  ];

  return onePage([
    'Velmora Home',
    'Tax invoice',
    '',
    `Order ${reference}, shipment ${shipment.number}`,
    `Placed on ${createdAt.slice(0, 10)}`,
    `${receiver.firstName} ${receiver.lastName}`,
    receiver.address1,
    '',
    ...shipment.lines.map((line) => `${line.qty} x ${line.name.en}: ${money(costOf(bill, line))}`),
    '',
    `Total of this shipment: ${money(here)}`,
    ...rest.filter(([, amount]) => amount !== 0).map(([name, coins]) => `${name}: ${money(coins)}`),
    `Total of the order: ${money(sumOf(bill) - back(({ way }) => way === 'method'))}`,
  ]);
}

function onePage(lines: string[]): string {
  const shown = lines.map((line) => `(${plain(line)}) Tj T*`).join('\n');
  const text = `BT /F1 12 Tf 20 TL 56 780 Td\n${shown}\nET`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R ' +
      '/Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ];

  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = String(file.length).padStart(10, '0');
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${place} 00000 n \n`;
  });
  const size = objects.length + 1;
  return (
    `${file}xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}` +
    `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
  );
}

/** The page's font knows plain Latin letters, and brackets end a text. */
const plain = (line: string) =>
  line
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .replace(/[^\x20-\x7e]/g, '?')
    .replace(/[\\()]/g, '\\$&');
