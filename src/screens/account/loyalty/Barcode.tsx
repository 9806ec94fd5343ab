import { CODE128 } from 'jsbarcode/bin/barcodes/CODE128';
import { StyleSheet, View } from 'react-native';

import { VelmoraText } from '#/components';
import { isolateLtr } from '#/core/format';
import { Path, Svg } from '#/platform/svg';

/** A barcode for the till, with its text below for manual entry. */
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

/** The quiet zone that scanners need on both sides: ten times the width of a module. */
const QUIET_ZONE = 10;

function Bars({ data }: { data: string }) {
  const bars = [...data.matchAll(/1+/g)].map(
    ({ index, 0: { length } }) => `M${QUIET_ZONE + index} 0h${length}v1h-${length}z`,
  );
  return (
    <Svg
      width="100%"
      height="100%"
      viewBox={`0 0 ${data.length + 2 * QUIET_ZONE} 1`}
      preserveAspectRatio="none"
    >
      <Path d={bars.join('')} fill="#000" />
    </Svg>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 6 },
  // Scanners need a white background, whatever the colour of the page.
  bars: { width: 290, maxWidth: '100%', height: 80, backgroundColor: '#fff' },
});
