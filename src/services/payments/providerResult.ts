/** The result in the URL that a provider returns to. Only the order service knows whether the order is paid. */
export interface ProviderResult {
  errorMessage?: string;
  failureCode?: string;
  /** The provider’s ID for the payment. */
  transactionId?: string;
}

export const parseProviderResult = (query: URLSearchParams): ProviderResult => ({
  errorMessage: query.get('message') ?? query.get('msg') ?? undefined,
  failureCode: query.get('status') ?? undefined,
  transactionId: query.get('id') ?? undefined,
});
