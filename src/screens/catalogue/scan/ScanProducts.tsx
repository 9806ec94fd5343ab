import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  IconButton,
  NoCamera,
  palette,
  useFrameSize,
  useWords,
  VelmoraBottomSheet,
} from '#/components';
import type { SheetProps } from '#/core/sheets';
import { useBusy } from '#/core/useBusy';
import { CodeScanner } from '#/platform/codeScanner';
import { useCloseSheet } from '#/platform/sheet';

import { ScanCaption } from './ScanCaption';
import { useScanTexts } from './texts';
import { type Problem, useScannedProducts } from './useScannedProducts';

const SHARE_OF_WINDOW = 0.85;

/** Reads the codes of products, and keeps those products at hand. */
export function ScanProducts({ onClose, ...host }: SheetProps<'scan'>) {
  const { scanText } = useScanTexts();
  return (
    <VelmoraBottomSheet
      visible
      type="simple"
      header={scanText}
      heigtPercentage={SHARE_OF_WINDOW}
      scroll={false}
      closeOnPressBack
      closeOnDragDown
      onCloseHandler={onClose}
      extraStyle={styles.sheet}
    >
      <Scanner {...host} />
    </VelmoraBottomSheet>
  );
}

function Scanner({ scanned, onScan }: Omit<SheetProps<'scan'>, 'onClose'>) {
  const { skus, read } = useScannedProducts(scanned);
  const [problem, setProblem] = useState<Problem>();
  /** The last code that was dealt with: while it stays before the camera it is not read again. */
  const [done, setDone] = useState<string>();
  const close = useCloseSheet();

  const [isReading, handle] = useBusy(async (code: string) => {
    const result = await read(code);
    setProblem(result.problem);
    const isTaken = result.sku !== undefined && (await onScan?.(result.sku));
    if (isTaken) close();
    if (result.problem || (result.sku && !onScan)) setDone(code);
  });

  const { height } = useFrameSize();
  const { whatFor } = useScanTexts();
  const words = useWords();
  return (
    <View style={[styles.scanner, { height: height * SHARE_OF_WINDOW }]}>
      <View style={styles.view}>
        <CodeScanner
          onRead={(code) => code !== done && handle(code)}
          instead={<NoCamera reason={whatFor} color={palette.white} />}
          style={styles.camera}
        >
          <View style={styles.frame} />
        </CodeScanner>
      </View>
      <ScanCaption skus={skus} problem={problem} isReading={isReading} onCode={handle} />
      <View style={styles.close}>
        <IconButton icon="close" size={14} weight={2.5} label={words.close} onPress={close} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    paddingHorizontal: 0,
    paddingBottom: 0,
    borderTopStartRadius: 28,
    borderTopEndRadius: 28,
    backgroundColor: '#000000',
  },
  // Gives way to the keyboard.
  scanner: { flexShrink: 1 },
  view: { flex: 1, justifyContent: 'center' },
  camera: { flex: 1, paddingVertical: 24, paddingHorizontal: 50, overflow: 'hidden' },
  frame: { flex: 1, borderWidth: 2, borderRadius: 10, borderColor: '#FFFFFF' },
  close: {
    position: 'absolute',
    top: 5,
    end: 15,
    padding: 7,
    borderRadius: 14,
    backgroundColor: '#FFFFFF',
  },
});
