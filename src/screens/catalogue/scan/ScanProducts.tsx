import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  IconButton,
  CameraPermissionNotice,
  palette,
  useFrameSize,
  useCommonStrings,
  VelmoraBottomSheet,
} from '#/components';
import type { SheetProps } from '#/core/sheets';
import { useAsyncAction } from '#/core/useAsyncAction';
import { CodeScanner } from '#/platform/codeScanner';
import { useCloseSheet } from '#/platform/sheet';

import { ScanPanel } from './ScanPanel';
import { useScanTexts } from './texts';
import { type ScanError, useScannedProducts } from './useScannedProducts';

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

function Scanner({ storageKey, onScan }: Omit<SheetProps<'scan'>, 'onClose'>) {
  const { skus, read } = useScannedProducts(storageKey);
  const [problem, setProblem] = useState<ScanError>();
  /** The last code that was dealt with: while it stays before the camera it is not read again. */
  const [done, setDone] = useState<string>();
  const close = useCloseSheet();

  const [isReading, handle] = useAsyncAction(async (code: string) => {
    const result = await read(code);
    setProblem(result.problem);
    const isTaken = result.sku !== undefined && (await onScan?.(result.sku));
    if (isTaken) close();
    if (result.problem || (result.sku && !onScan)) setDone(code);
  });

  const { height } = useFrameSize();
  const { whatFor } = useScanTexts();
  const words = useCommonStrings();
  return (
    <View style={[styles.scanner, { height: height * SHARE_OF_WINDOW }]}>
      <View style={styles.view}>
        <CodeScanner
          onScan={(code) => code !== done && handle(code)}
          fallback={<CameraPermissionNotice reason={whatFor} color={palette.white} />}
          style={styles.camera}
        >
          <View style={styles.frame} />
        </CodeScanner>
      </View>
      <ScanPanel skus={skus} error={problem} isReading={isReading} onCodeScanned={handle} />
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
