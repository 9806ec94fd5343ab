import { createContext, type ReactNode, useContext, useRef, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  KeyboardAvoidingView,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { nativeDriver, usePresence } from '../motion';
import { Overlay } from '../overlay';

export interface SheetProps {
  children: ReactNode;
  open: boolean;
  /** Once after each closing, whatever closed the sheet. */
  onClose: () => void;
  /** What screen readers call it. */
  label: string;
  /** Stands above the content; the sheet is dragged by it. */
  header?: ReactNode;
  /** The sheet is as high as its content, up to this. */
  maxHeight: number;
  closeOnDrag?: boolean;
  closeOnBackdrop?: boolean;
  animated?: boolean;
  style?: StyleProp<ViewStyle>;
}

const Closing = createContext(() => {});

/** Closes the sheet from inside, with its own motion. */
export const useCloseSheet = () => useContext(Closing);

export function Sheet({
  children,
  open,
  onClose,
  label,
  header,
  maxHeight,
  closeOnDrag = false,
  closeOnBackdrop = false,
  animated = true,
  style,
}: SheetProps) {
  const [closing, setClosing] = useState(false);
  const [height, setHeight] = useState(maxHeight);
  const close = () => setClosing(true);

  const { present, shown } = usePresence(open && !closing, animated ? 260 : 0, () => {
    setClosing(false);
    onClose();
  });
  const drag = useDrag({
    onMove: (distance) => shown.setValue(1 - distance / height),
    onRelease: (distance, speed) =>
      distance > height / 3 || speed > 0.5
        ? close()
        : Animated.spring(shown, { toValue: 1, bounciness: 0, ...nativeDriver }).start(),
  });

  if (!present) return null;
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <Overlay label={label} onBack={close}>
      <KeyboardAvoidingView behavior="padding" style={styles.screen}>
        <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, { opacity: shown }]}>
          <Pressable
            style={styles.fill}
            accessible={false}
            tabIndex={-1}
            onPress={closeOnBackdrop ? close : undefined}
          />
        </Animated.View>
        <Animated.View
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          style={[styles.panel, { maxHeight }, style, { transform: [{ translateY }] }]}
        >
          <Closing value={close}>
            <View {...(closeOnDrag && drag)} style={styles.handle}>
              {closeOnDrag && <View style={styles.grip} />}
              {header}
            </View>
            {children}
          </Closing>
        </Animated.View>
      </KeyboardAvoidingView>
    </Overlay>
  );
}

/** Follows a finger that moves down, and leaves taps to what lies under it. */
function useDrag(on: {
  onMove: (distance: number) => void;
  onRelease: (distance: number, speed: number) => void;
}) {
  const start = useRef({ y: 0, time: 0 });
  const moved = ({ nativeEvent }: GestureResponderEvent) =>
    Math.max(0, nativeEvent.pageY - start.current.y);
  const release = (event: GestureResponderEvent) =>
    on.onRelease(moved(event), moved(event) / (event.nativeEvent.timestamp - start.current.time));
  return {
    onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) => {
      start.current = { y: nativeEvent.pageY, time: nativeEvent.timestamp };
      return false;
    },
    onStartShouldSetResponder: () => true,
    onMoveShouldSetResponder: (event: GestureResponderEvent) => moved(event) > 4,
    onResponderMove: (event: GestureResponderEvent) => on.onMove(moved(event)),
    onResponderTerminationRequest: () => false,
    onResponderRelease: release,
    onResponderTerminate: release,
  };
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  fill: { flex: 1 },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.51)' },
  panel: { backgroundColor: '#FFFFFF', overflow: 'hidden' },
  handle: { userSelect: 'none' } as ViewStyle,
  grip: {
    alignSelf: 'center',
    width: 36,
    height: 4,
    marginTop: 8,
    borderRadius: 2,
    backgroundColor: '#D5D5D5',
  },
});
