import { type BarcodeType, CameraView, useCameraPermissions } from 'expo-camera';
import { type ReactNode, useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { appState } from '#/platform/appState';

import { configureBarcodeReader } from './configureBarcodeReader';

interface CodeScannerProps {
  /** Called once a second at most. */
  onScan: (code: string) => void;
  /** Shown without a camera or permission to use it. */
  fallback: ReactNode;
  /** Shown above the camera preview. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

configureBarcodeReader();

/** Camera preview that scans barcodes. Requests the camera permission on mount. */
export function CodeScanner({ onScan, fallback, children, style }: CodeScannerProps) {
  const [permission, requestPermission, refreshPermission] = useCameraPermissions();
  const isLoaded = permission !== null;
  // Android also allows another request after a refusal, and after access for one time has ended.
  const request = useEffectEvent(() => {
    if (!permission?.granted && permission?.canAskAgain) void requestPermission();
  });
  useEffect(() => {
    if (isLoaded) request();
  }, [isLoaded]);

  // The permission may have changed in the system settings.
  const isActive = useSyncExternalStore(appState.subscribe, appState.current) === 'active';
  const refresh = useEffectEvent(() => void refreshPermission().catch(() => {}));
  useEffect(() => {
    if (isActive) refresh();
  }, [isActive]);

  const onScanRef = useRef(onScan);
  useEffect(() => void (onScanRef.current = onScan));
  const lastScanTime = useRef(0);
  function handleCode(code: string) {
    if (Date.now() - lastScanTime.current < SCAN_INTERVAL_MS) return;
    lastScanTime.current = Date.now();
    onScanRef.current(code);
  }

  if (!permission || permission.status === 'undetermined') return null;
  if (!permission.granted) return fallback;
  return (
    <View style={style}>
      <CameraView
        style={StyleSheet.absoluteFill}
        barcodeScannerSettings={settings}
        onBarcodeScanned={({ data }) => handleCode(data)}
      />
      {children}
    </View>
  );
}

const SCAN_INTERVAL_MS = 1000;

const barcodeTypes: BarcodeType[] = [
  'qr',
  'datamatrix',
  'ean13',
  'ean8',
  'upc_a',
  'upc_e',
  'code128',
  'code39',
  'itf14',
];
const settings = { barcodeTypes };
