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

const HEIGHT_RATIO = 0.85;

/** Barcode scanner with a list of recently scanned products. */
export function ScanProducts({ onClose, ...host }: SheetProps<'scan'>) {
  const { scanText } = useScanTexts();
  return (
    <VelmoraBottomSheet
      visible
      type="simple"
      header={scanText}
      heigtPercentage={HEIGHT_RATIO}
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
  const [error, setError] = useState<ScanError>();
  /** The last handled code. It’s ignored while it’s still in front of the camera. */
  const [handledCode, setHandledCode] = useState<string>();
  const close = useCloseSheet();

  const [isReading, handleCode] = useAsyncAction(async (code: string) => {
    const result = await read(code);
    setError(result.error);
    const isAccepted = result.sku !== undefined && (await onScan?.(result.sku));
    if (isAccepted) close();
    if (result.error || result.sku) setHandledCode(code);
  });

  const { height } = useFrameSize();
  const { cameraReason } = useScanTexts();
  const strings = useCommonStrings();
  return (
    <View style={[styles.scanner, { height: height * HEIGHT_RATIO }]}>
      <View style={styles.view}>
        <CodeScanner
          onScan={(code) => code !== handledCode && handleCode(code)}
          fallback={<CameraPermissionNotice reason={cameraReason} color={palette.white} />}
          style={styles.camera}
        >
          <View style={styles.frame} />
        </CodeScanner>
      </View>
      <ScanPanel skus={skus} error={error} isReading={isReading} onCodeScanned={handleCode} />
      <View style={styles.close}>
        <IconButton icon="close" size={14} weight={2.5} label={strings.close} onPress={close} />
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
  // Shrinks when the keyboard opens.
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
