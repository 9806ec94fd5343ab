/*
 * Lets the holder of a link move a delivery to another day and time. The GET handler offers the
 * time slots as separate small forms, which post to the same URL, and the POST handler hands the
 * chosen slot to reschedule. Both begin with findShipment, which ends the request with a 404 error
 * if the link doesn't lead to a shipment. The texts follow the language of the order, because the
 * URL contains none.
 */
import { text } from '../../data/text';
import type { RequestContext } from '../../http/requestContext';
import { html, page } from '../../http/page';
import type { RestContext } from '../../http/rest';
import { addDays } from '../../shop/days';
import { daysFrom, timeSlotsOn } from '../../shop/delivery';
import { orders } from '../../shop/orders';
import type { ShipmentWithOrder } from '../../shop/orders';
import { reschedule } from '../../shop/orders/shipmentStatus';
import { ApiError } from '../../shop/state';

/** Page for rescheduling a store order, accessible through the secret order ID in the URL. */
export const rescheduleUrl = ({ order, shipment }: ShipmentWithOrder, { origin }: RequestContext) =>
  `${origin}/orders/reschedule/${order.id}/${shipment.number}`;

/**
 * The parameter names in these keys must stay the same as those that findShipment reads from
 * params.
 */
export const reschedulePage = {
  'GET /reschedule/:order/:shipment': (context: RestContext) => {
    const { order, shipment } = findShipment(context);
    // The choice starts tomorrow, so a delivery can't be moved to the current day here.
    const days = daysFrom(addDays(context.shop.now(), 1), 7);
    return page(
      { title: texts.title[order.language], language: order.language },
      html`<p>${shipment.number}: ${shipment.day} ${shipment.time}</p>
        ${days.flatMap((day) =>
          timeSlotsOn(day).map(
            (time) =>
              html`<form method="post">
                <input type="hidden" name="day" value="${day}" />
                <input type="hidden" name="time" value="${time}" />
                <button class="secondary">${day}, ${time}</button>
              </form>`,
          ),
        )}`,
    );
  },

  'POST /reschedule/:order/:shipment': (context: RestContext) => {
    const shipmentWithOrder = findShipment(context);
    const { order, shipment } = shipmentWithOrder;
    reschedule(
      context.shop,
      shipmentWithOrder,
      String(context.body.day),
      String(context.body.time),
    );
    // This reads the shipment object that was found before the change, so the page relies on
    // reschedule updating that object in place.
    return page(
      { title: texts.rescheduled[order.language], language: order.language },
      html`<p>${shipment.number}: ${shipment.day} ${shipment.time}</p>`,
    );
  },
};

const texts = {
  title: text('Choose another delivery time', 'اختر موعداً آخر للتوصيل'),
  rescheduled: text('Your delivery has been rescheduled', 'تم تغيير موعد التوصيل'),
};

/**
 * The shipment is searched within the order, so a number that belongs to another order gives the
 * same 404 as an unknown order.
 */
function findShipment({ shop, params }: RestContext): ShipmentWithOrder {
  const order = orders(shop).get(params.order ?? '');
  const shipment = order?.shipments.find(({ number }) => number === params.shipment);
  if (!order || !shipment) throw new ApiError('Delivery not found', 404);
  return { order, shipment };
}
