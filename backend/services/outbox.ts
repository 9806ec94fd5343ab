import { html, page } from '../http/page';
import { restService } from '../http/rest';
import { DEMO_PASSWORD, demoCustomers } from '../shop/customers/demo';
import { outbox } from '../shop/outbox';

/** Shows all emails and text messages that were sent, and the demo customers. */
export const outboxService = restService('outbox', '/outbox', {
  'GET /': ({ shop }) =>
    page(
      { title: 'Outbox' },
      html`<meta http-equiv="refresh" content="5" />
        ${outbox(shop).length === 0 ? html`<p class="muted">No messages yet.</p>` : ''}
        ${outbox(shop).map(
          ({ to, text, sentAt }) =>
            html`<div class="card">
              <div class="muted">${to} · ${sentAt.toLocaleTimeString('en-GB')}</div>
              <div dir="auto">${text}</div>
            </div>`,
        )}
        <h2>Demo customers</h2>
        <p>Password: <code>${DEMO_PASSWORD}</code></p>
        <table>
          ${demoCustomers(shop.now()).map(
            ({ firstName, lastName, email, mobiles }) =>
              html`<tr>
                <td>${firstName} ${lastName}</td>
                <td>${email}</td>
                <td>${Object.entries(mobiles).map(([code, mobile]) => `${mobile} (${code}) `)}</td>
              </tr>`,
          )}
        </table>`,
    ),

  'GET /messages': ({ shop }) => outbox(shop),
});
