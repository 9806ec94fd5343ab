import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useLanguage } from '#/components';
import { errorToast } from '#/core/report';
import { WebView } from '#/platform/webView';
import { hideTechnicalError } from '#/services/clients/technicalErrors';
import { getToken, type CardInput } from '#/services/payments/cards';
import { getCountryGatewaySettings } from '#/services/payments/gateway';

import type { TokenizedCard } from '../pay';
import { reportCardFailure } from '../analytics';

interface Posting {
  /** The card as the fields of a form. */
  form: string;
  /** Called with the address that the provider leads back to; without one when there is none. */
  onEnd: (address?: string) => void;
}

/**
 * Has the card provider turn a typed card into one that can be charged. It is posted to the provider's
 * own page, which nobody sees: `page` has to be drawn somewhere.
 */
export function useCardToken() {
  const [posting, setPosting] = useState<Posting>();
  const language = useLanguage();

  async function getCard(
    card: CardInput,
    isRemembered = false,
  ): Promise<TokenizedCard | undefined> {
    if (!getCountryGatewaySettings().payfortTokenizationUrl)
      return void errorToast(noCards[language]);
    const { data: form } = await getToken(card, { isRemembered });
    const address =
      form && (await new Promise<string | undefined>((onEnd) => setPosting({ form, onEnd })));
    setPosting(undefined);
    if (!address) return void errorToast();

    const told = new URL(address).searchParams;
    const message = told.get('response_message') ?? told.get('message');
    if (told.get('status') !== TOKENISED) {
      reportCardFailure('tokenization', told.get('status') ?? undefined, message ?? undefined);
      return void errorToast(hideTechnicalError(message));
    }
    return {
      token: told.get('token_name') ?? '',
      number: told.get('card_number') ?? '',
      expiry: told.get('expiry_date') ?? '',
      cvv: told.get('card_security_code') ?? undefined,
      shouldSave: told.get('remember_me') === 'YES',
    };
  }
  return { getCard, page: posting && <ProviderPage {...posting} /> };
}

/** Only the settings know where cards are taken. */
const noCards = {
  en: 'We can’t accept new cards right now. Please choose another payment method.',
  ar: 'لا يمكن استخدام بطاقة جديدة حالياً. يرجى الدفع بطريقة أخرى.',
};

const TOKENISED = '18';
const PATIENCE = 45_000;
/** Their page leads on at once: one that stays tells of a fault, which nobody sees. */
const PATIENCE_WITH_PAGE = 15_000;

function ProviderPage({ form, onEnd }: Posting) {
  const { payfortTokenizationUrl, payfortTokenizationSuccessCheckUrl } =
    getCountryGatewaySettings();
  const giveUp = useEffectEvent(() => onEnd());
  const [hasPage, setHasPage] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => giveUp(), hasPage ? PATIENCE_WITH_PAGE : PATIENCE);
    return () => clearTimeout(timer);
  }, [hasPage]);
  return (
    <WebView
      address={payfortTokenizationUrl}
      form={form}
      label=""
      onNavigate={({ address }) => {
        if (address.includes(payfortTokenizationSuccessCheckUrl)) onEnd(address);
      }}
      onLoadEnd={() => setHasPage(true)}
      onLoadError={() => onEnd()}
      style={styles.unseen}
    />
  );
}

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 0, height: 0, overflow: 'hidden' },
});
