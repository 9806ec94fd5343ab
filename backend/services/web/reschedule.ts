import type { Call } from '../../frame/call';
import { html, page } from '../../frame/page';
import type { RestCall } from '../../frame/rest';
import { dayAfter } from '../../shop/days';
import { daysFrom, timesOn } from '../../shop/delivery';
import { orders } from '../../shop/orders';
import type { Parcel } from '../../shop/orders';
import { reschedule } from '../../shop/orders/stations';
import { Refusal } from '../../shop/state';

/** Where the buyer of a store's order moves its delivery. Whoever was told the address may. */
export const rescheduleAddress = ({ order, shipment }: Parcel, { origin }: Call) =>
  `${origin}/orders/reschedule/${order.id}/${shipment.number}`;

export const reschedulePage = {
  'GET /reschedule/:order/:shipment': (call: RestCall) => {
    const { order, shipment } = findParcel(call);
    const days = daysFrom(dayAfter(call.shop.now(), 1), 7);
    return page(
      { title: 'Choose another delivery time', language: order.language },
      html`<p>${shipment.number}: ${shipment.day} ${shipment.time}</p>
        ${days.flatMap((day) =>
          timesOn(day).map(
            (time) =>
              html`<form method="post">
                <input type="hidden" name="day" value="${day}" />
                <input type="hidden" name="time" value="${time}" />
                <button class="quiet">${day}, ${time}</button>
              </form>`,
          ),
        )}`,
    );
  },

  'POST /reschedule/:order/:shipment': (call: RestCall) => {
    const parcel = findParcel(call);
    const { order, shipment } = parcel;
    reschedule(call.shop, parcel, String(call.body.day), String(call.body.time));
    return page(
      { title: 'Your delivery has moved', language: order.language },
      html`<p>${shipment.number}: ${shipment.day} ${shipment.time}</p>`,
    );
  },
};

function findParcel({ shop, params }: RestCall): Parcel {
  const order = orders(shop).get(params.order ?? '');
  const shipment = order?.shipments.find(({ number }) => number === params.shipment);
  if (!order || !shipment) throw new Refusal('There is no such delivery', 404);
  return { order, shipment };
}
