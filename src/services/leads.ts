import { KqsRestClient } from './clients/leads';
import { RejectedError, logErrorAs, toResult } from './clients/result';

/** A shopper who wants to be called by a store. */
export interface EnquiryLead {
  first_name: string;
  last_name: string;
  comments: string;
  mobile: string;
  email: string;
  country: string;
  /** The kind of goods, or what else it is about. */
  lead_type?: string;
  store: string;
  /** Whatever the app knows of the goods. */
  product_features: object;
}

export const submitEnquiry = ({ data }: { data: EnquiryLead }) =>
  toResult(async () => {
    const answer = await KqsRestClient.post<{ resdata?: { code?: unknown; message?: string } }>(
      '/api/v1/webapi/lead/add',
      { ...data, emirate: '' },
    );
    // This service writes its code as a text.
    if (answer.resdata?.code !== '100') throw new RejectedError(answer.resdata?.message);
    return answer;
  }, logErrorAs('submitEnquiry'));
