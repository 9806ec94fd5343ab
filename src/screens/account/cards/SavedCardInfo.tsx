import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { ShowCardIcon } from '#/components/icon/ShowCardIcon';
import type { SavedCard } from '#/core/records/customer';

import { isCardExpired, useInstallmentIssuer } from './savedCard';

interface SavedCardInfoProps {
  card: SavedCard;
  /** "Card ending in 1111" */
  name: string;
  /** Shown for cards that support instalments. */
  installmentsLabel: string;
  expiredLabel: string;
}

export function SavedCardInfo({ card, name, installmentsLabel, expiredLabel }: SavedCardInfoProps) {
  const isExpired = isCardExpired(card.expiry);
  const hasPlans = !!useInstallmentIssuer(card.cardNo ?? '');
  return (
    <View style={styles.row}>
      <ShowCardIcon iconType={card.cardType} />
      <View style={styles.text}>
        <VelmoraText variant="T13">{name}</VelmoraText>
        {hasPlans && !isExpired && (
          <VelmoraText variant="T11" color={palette.green_4}>
            {installmentsLabel}
          </VelmoraText>
        )}
      </View>
      {isExpired && (
        <VelmoraText variant="T12" color={palette.red} style={styles.tag}>
          {expiredLabel}
        </VelmoraText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  text: { flex: 1, minWidth: 60, gap: 2 },
  tag: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 4,
    backgroundColor: palette.red_3,
  },
});
