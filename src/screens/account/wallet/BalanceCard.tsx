import { StyleSheet, View } from 'react-native';

import { Icon, palette, VelmoraText } from '#/components';
import { formatMoney } from '#/core/format';
import type { WalletRecord } from '#/core/records/wallet';
import { Gradient } from '#/platform/gradient';

import { useWalletTexts } from './texts';

export function BalanceCard({ currency, balance }: WalletRecord) {
  const { walletBalanceLabel, walletBalanceDesc } = useWalletTexts();
  return (
    <Gradient colors={[palette.blue, palette.tier_Blue]} angle={90} style={styles.card}>
      <View style={styles.title}>
        <VelmoraText variant="T14" color={palette.white} flex>
          {walletBalanceLabel}
        </VelmoraText>
        <Icon name="wallet" color={palette.white} />
      </View>
      <VelmoraText variant="T26" bold color={palette.white}>
        {formatMoney(currency, balance?.redeemableAmount)}
      </VelmoraText>
      <VelmoraText variant="T12" color={palette.white}>
        {walletBalanceDesc}
      </VelmoraText>
    </Gradient>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6, margin: 16, padding: 16, borderRadius: 12 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
