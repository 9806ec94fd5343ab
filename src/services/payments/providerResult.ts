/** The result in the URL that a provider returns to. Only the order service knows whether the order is paid. */
export interface ProviderResult {
  /** The provider reports that the customer has paid. */
  isSuccess?: boolean;
  /** The customer has left the payment page. */
  isCancelled?: boolean;
  errorMessage?: string;
  failureCode?: string;
  /** The provider’s ID for the payment. */
  transactionId?: string;
}

export const parseProviderResult = ({ pathname, searchParams }: URL): ProviderResult => ({
  isSuccess: pathname.endsWith('/order/success') || searchParams.get('status') === 'success',
  errorMessage: searchParams.get('message') ?? searchParams.get('msg') ?? undefined,
  failureCode: searchParams.get('status') ?? undefined,
  transactionId: searchParams.get('id') ?? undefined,
});
