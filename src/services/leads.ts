import { KqsRestClient } from './clients/leads';
import { RejectedError, logErrorAs, toResult } from './clients/result';

/** A customer’s request to be called by a store. */
export interface EnquiryLead {
  first_name: string;
  last_name: string;
  comments: string;
  mobile: string;
  email: string;
  country: string;
  /** The product’s category, or another subject. */
  lead_type?: string;
  store: string;
  /** Details of the product for the store’s staff. */
  product_features: object;
}

export const submitEnquiry = ({ data }: { data: EnquiryLead }) =>
  toResult(async () => {
    const response = await KqsRestClient.post<{ resdata?: { code?: unknown } }>(
      '/api/v1/webapi/lead/add',
      { ...data, emirate: '' },
    );
    // This service returns its code as a string.
    if (response.resdata?.code !== '100') throw new RejectedError();
    return response;
  }, logErrorAs('submitEnquiry'));
