import { CODE128 } from 'jsbarcode/bin/barcodes/CODE128';
import { StyleSheet, View } from 'react-native';

import { VelmoraText } from '#/components';
import { isolateLtr } from '#/core/format';
import { Path, Svg } from '#/platform/svg';

/** For the reader at the till, with the same text underneath for whoever types it in. */
export function Barcode({ text }: { text: string }) {
  return (
    <View style={styles.box}>
      <View style={styles.bars} accessible accessibilityRole="image" accessibilityLabel={text}>
        <Bars {...new CODE128(text, {}).encode()} />
      </View>
      <VelmoraText variant="T15" center>
        {isolateLtr(text)}
      </VelmoraText>
    </View>
  );
}

/** Readers find a code by the white on both sides of it, ten times as wide as its thinnest bar. */
const MARGIN = 10;

function Bars({ data }: { data: string }) {
  const bars = [...data.matchAll(/1+/g)].map(
    ({ index, 0: { length } }) => `M${MARGIN + index} 0h${length}v1h-${length}z`,
  );
  return (
    <Svg
      width="100%"
      height="100%"
      viewBox={`0 0 ${data.length + 2 * MARGIN} 1`}
      preserveAspectRatio="none"
    >
      <Path d={bars.join('')} fill="#000" />
    </Svg>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 6 },
  // Readers need the white around the bars, whatever the ground of the page.
  bars: { width: 290, maxWidth: '100%', height: 80, backgroundColor: '#fff' },
});
