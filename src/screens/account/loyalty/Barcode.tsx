import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { VelmoraText } from '#/components';
import { loadPart } from '#/core/load';
import { leftToRight } from '#/core/format';
import { logError } from '#/core/report';
import { Path, Svg } from '#/platform/svg';

import type { Bars } from './drawBars';

/** For the reader at the till, with the same text underneath for whoever types it in. */
export function Barcode({ text }: { text: string }) {
  const bars = useBars(text);
  return (
    <View style={styles.box}>
      <View style={styles.bars} accessible accessibilityRole="image" accessibilityLabel={text}>
        {bars && (
          <Svg width="100%" height="100%" viewBox={bars.viewBox} preserveAspectRatio="none">
            {bars.lines.map(({ width, path }) => (
              <Path key={width} d={path} stroke="#000" strokeWidth={width} />
            ))}
          </Svg>
        )}
      </View>
      <VelmoraText variant="T15" center>
        {leftToRight(text)}
      </VelmoraText>
    </View>
  );
}

/** What draws the code is large: the points do not wait for it. */
function useBars(text: string) {
  const [bars, setBars] = useState<Bars>();
  useEffect(() => {
    let isWanted = true;
    loadPart(() => import('./drawBars'))
      .then(({ drawBars }) => isWanted && setBars(drawBars(text)))
      .catch(logError);
    return () => {
      isWanted = false;
    };
  }, [text]);
  return bars;
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 6 },
  // Readers need the white around the bars, whatever the ground of the page.
  bars: { width: 290, maxWidth: '100%', height: 80, backgroundColor: '#fff' },
});
