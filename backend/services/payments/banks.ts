/*
 * Serves signed instalment lookups, and a localised terms page and a generated SVG logo for each
 * bank. Both bank routes resolve the `:bank` code through one lookup that throws a 404, so they
 * can use the bank without a null check. The instalment route checks the signature before it
 * calculates anything.
 */
import { html, page, svgResponse } from '../../http/page';
import type { RestContext } from '../../http/rest';
import { banks, instalmentsFor } from '../../shop/payments/instalments';
import { ApiError } from '../../shop/state';
import { asString } from '../responses';
import { requireSignature } from './signature';

/** Banks that offer instalments. */
export const bankRoutes = {
  'POST /gateway/installments/list': ({ shop, body, origin }: RestContext) => {
    // The signature is computed over a field called `command`, hence the renaming. `signature` is
    // taken out because it can't cover itself.
    const { query_command: command, signature, ...fields } = body;
    requireSignature(shop, { command, ...fields }, signature);
    return instalmentsFor(Number(body.amount), asString(body.currency), origin);
  },

  'GET /banks/:bank/terms': ({ params, language }: RestContext) => {
    const bank = findBank(params.bank);
    const isArabic = language === 'ar';
    return page(
      { title: isArabic ? `${bank.ar}: الشروط والأحكام` : `${bank.en}: terms`, language },
      html`<p>
        ${
          isArabic
            ? 'يُضاف القسط إلى كشف حساب بطاقتك كل شهر. يمكنك السداد المبكر في أي وقت.'
            : 'Each instalment appears on your monthly card statement. You can pay off the balance early at any time.'
        }
      </p>`,
    );
  },

  'GET /banks/:bank/:file': ({ params }: RestContext) => {
    const { colour, ...bank } = findBank(params.bank);
    // Only `ar.svg` gives the Arabic name. Every other file name gets the English one instead of a
    // 404.
    const name = params.file === 'ar.svg' ? bank.ar : bank.en;
    const logo = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 24"><rect width="96" height="24" rx="4" fill="${colour}"/><text x="48" y="16" font-family="sans-serif" font-size="12" font-weight="700" fill="#fff" text-anchor="middle">${name}</text></svg>`;
    return svgResponse(logo);
  },
};

function findBank(code?: string) {
  const bank = banks.find((each) => each.code === code);
  if (!bank) throw new ApiError('There is no such bank', 404);
  return bank;
}
