import { type BarcodeType, CameraView, useCameraPermissions } from 'expo-camera';
import { type ReactNode, useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { appState } from '#/platform/appState';

import { configureBarcodeReader } from './configureBarcodeReader';

interface CodeScannerProps {
  /** Called with the text of each code that the camera sees, once a second at most. */
  onScan: (code: string) => void;
  /** Shown where there is no camera, or none that the app may use. */
  fallback: ReactNode;
  /** Drawn over what the camera sees. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

configureBarcodeReader();

/** What the camera sees, read for codes. It asks for the camera itself. */
export function CodeScanner({ onScan, fallback, children, style }: CodeScannerProps) {
  const [permission, ask, lookAgain] = useCameraPermissions();
  const isOpen = permission?.status === 'undetermined';
  const askOnce = useEffectEvent(() => void ask());
  useEffect(() => {
    if (isOpen) askOnce();
  }, [isOpen]);

  // Who comes back may have been to the phone's settings.
  const isInFront = useSyncExternalStore(appState.watch, appState.current) === 'active';
  const look = useEffectEvent(() => void lookAgain().catch(() => {}));
  useEffect(() => {
    if (isInFront) look();
  }, [isInFront]);

  const latest = useRef(onScan);
  useEffect(() => void (latest.current = onScan));
  const readAt = useRef(0);
  function read(code: string) {
    if (Date.now() - readAt.current < PAUSE_MS) return;
    readAt.current = Date.now();
    latest.current(code);
  }

  if (!permission || isOpen) return null;
  if (!permission.granted) return fallback;
  return (
    <View style={style}>
      <CameraView
        style={StyleSheet.absoluteFill}
        barcodeScannerSettings={settings}
        onBarcodeScanned={({ data }) => read(data)}
      />
      {children}
    </View>
  );
}

const PAUSE_MS = 1000;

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
