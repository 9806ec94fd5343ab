import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { ShowCardIcon } from '#/components/icon/ShowCardIcon';
import type { SavedCard } from '#/core/records/customer';

import { isCardExpired, useInstallmentIssuer } from './savedCard';

interface SavedCardInfoProps {
  card: SavedCard;
  /** "Card ending in 1111" */
  name: string;
  /** Said of a card that can be paid off month by month. */
  installmentsLabel: string;
  expiredLabel: string;
}

/** A saved card, as the account and the checkout show it. */
export function SavedCardInfo({ card, name, installmentsLabel, expiredLabel }: SavedCardInfoProps) {
  const isOver = isCardExpired(card.expiry);
  const hasPlans = !!useInstallmentIssuer(card.cardNo ?? '');
  return (
    <View style={styles.line}>
      <ShowCardIcon iconType={card.cardType} />
      <View style={styles.words}>
        <VelmoraText variant="T13">{name}</VelmoraText>
        {hasPlans && !isOver && (
          <VelmoraText variant="T11" color={palette.green_4}>
            {installmentsLabel}
          </VelmoraText>
        )}
      </View>
      {isOver && (
        <VelmoraText variant="T12" color={palette.red} style={styles.tag}>
          {expiredLabel}
        </VelmoraText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1, gap: 2 },
  tag: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 4,
    backgroundColor: palette.red_3,
  },
});
