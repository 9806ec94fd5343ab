import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { errorToast } from '#/core/report';
import { waitAtMost } from '#/core/wait';
import { paymentTab } from '#/platform/paymentTab';
import { WebView } from '#/platform/webView';
import { hideTechnicalError } from '#/services/clients/technicalErrors';
import { getToken, type CardInput } from '#/services/payments/cards';
import { getCountryGatewaySettings } from '#/services/payments/gateway';

import type { TokenizedCard } from '../pay';
import { reportCardFailure } from '../analytics';

interface TokenRequest {
  /** Form-encoded card details. */
  form: string;
  /** Called with the URL that the provider redirects to, or undefined if it fails. */
  onEnd: (address?: string) => void;
}

/**
 * Tokenises a card by posting it to the provider’s page in a hidden web view. Render `page` for
 * this to work.
 */
export function useCardToken() {
  const [request, setRequest] = useState<TokenRequest>();

  function loadProviderPage(form: string) {
    const load = () =>
      waitAtMost(
        TIMEOUT_MS,
        new Promise<string | undefined>((onEnd) => setRequest({ form, onEnd })),
      );
    return paymentTab ? paymentTab.keepHistoryEntry(load) : load();
  }

  async function getCard(
    card: CardInput,
    isRemembered = false,
  ): Promise<TokenizedCard | undefined> {
    const { data: form } = await getToken(card, { isRemembered });
    const address = form && (await loadProviderPage(form));
    setRequest(undefined);
    if (address === 'cancelled') return undefined;
    if (!address) return void errorToast();

    const params = new URL(address).searchParams;
    const message = params.get('response_message') ?? params.get('message');
    if (params.get('status') !== TOKENIZED_STATUS) {
      reportCardFailure('tokenization', params.get('status') ?? undefined, message ?? undefined);
      return void errorToast(hideTechnicalError(message));
    }
    return {
      token: params.get('token_name') ?? '',
      number: params.get('card_number') ?? '',
      expiry: params.get('expiry_date') ?? '',
      cvv: params.get('card_security_code') ?? undefined,
      shouldSave: params.get('remember_me') === 'YES',
    };
  }
  return { getCard, page: request && <ProviderPage {...request} /> };
}

const TOKENIZED_STATUS = '18';

/**
 * The request would never end if the hidden page shows an error instead of redirecting, or if a notification opens
 * another screen, which closes the page.
 */
const TIMEOUT_MS = 30_000;

function ProviderPage({ form, onEnd }: TokenRequest) {
  const { payfortTokenizationUrl, payfortTokenizationSuccessCheckUrl } =
    getCountryGatewaySettings();
  return (
    <WebView
      url={payfortTokenizationUrl}
      form={form}
      label=""
      onNavigate={({ url: address }) => {
        if (address.includes(payfortTokenizationSuccessCheckUrl)) onEnd(address);
      }}
      onLoadError={() => onEnd()}
      style={styles.hidden}
    />
  );
}

const styles = StyleSheet.create({
  hidden: { position: 'absolute', width: 0, height: 0, overflow: 'hidden' },
});
