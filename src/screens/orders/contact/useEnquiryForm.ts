import { useForm, useValidationRules } from '#/components';
import { Analytics_Events } from '#/core/analytics';
import { EVENT_NAME_GENERATE_LEAD } from '#/core/constants/events';
import { errorToast, successToast } from '#/core/report';
import type { Sheets } from '#/core/sheets';
import { store, useAppSelector } from '#/core/store';
import { submitEnquiry } from '#/services/leads';

import { useEnquiryTexts } from './texts';

export type Enquiry = Sheets['enquiry'];

const emptyForm = { firstName: '', lastName: '', email: '', mobile: '', comments: '', store: '' };

/** The draft is kept for the same lead type and product when the sheet is closed. */
export function useEnquiryForm(enquiry: Enquiry, onSent: () => void) {
  const { leadType, product_features = [], discardDraft } = enquiry;
  const [product] = Array.isArray(product_features) ? product_features : [];
  const texts = useEnquiryTexts();
  const { firstName, lastName, email, mobile } = useValidationRules();
  const country = useAppSelector(({ auth }) => auth.country);

  async function submit({ firstName, lastName, store, ...rest }: typeof emptyForm) {
    const { success } = await submitEnquiry({
      data: {
        ...rest,
        first_name: firstName,
        last_name: lastName,
        country,
        lead_type: leadType,
        store,
        product_features,
      },
    });
    if (!success) {
      errorToast(texts.submitError);
      return;
    }
    reportLead(product?.estimatedPrice);
    onSent();
    successToast(texts.submitSuccess);
  }

  return useForm(
    emptyForm,
    [
      firstName,
      lastName,
      email,
      mobile,
      { name: 'comments', requiredMessage: texts.writeYourCommentsHere },
      { name: 'store', requiredMessage: texts.pleaseChooseAStore },
    ],
    {
      onSubmit: submit,
      draftKey: discardDraft ? undefined : `enquiry ${leadType ?? ''} ${product?.sku ?? ''}`,
    },
  );
}

function reportLead(value?: number) {
  Analytics_Events({
    eventName: EVENT_NAME_GENERATE_LEAD,
    params: {
      value,
      currency: store.getState().cart.cartData?.countryInfo?.currency,
    },
  });
}
