import { createContext, type ReactNode, useContext, useRef, useState } from 'react';
import {
  Animated,
  Pressable,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useDrag } from '#/platform/gestures';
import { KeyboardAvoidingView, SkipLink } from '#/platform/keyboard';
import { nativeDriver, usePresence } from '#/platform/motion';
import { Overlay } from '#/platform/overlay';
import { getContrastOutline } from '#/platform/press';

import { useScrollToFocusedInput } from './useScrollToFocusedInput';

export interface SheetProps {
  children: ReactNode;
  open: boolean;
  /** True while another screen covers it. Keeps its state, except on Android. */
  hidden?: boolean;
  /** Called after the closing animation. */
  onClose: () => void;
  /** Accessibility label. */
  label: string;
  /** Label of the link from the top of the content to the footer. */
  skipLinkLabel: string;
  header?: ReactNode;
  /** Fixed below the scrollable content. */
  footer?: ReactNode;
  /** By default, the sheet is as high as its content. */
  maxHeight: number;
  /** Whether to wrap the content in a scroll view. */
  scroll?: boolean;
  closeOnDrag?: boolean;
  closeOnBackdrop?: boolean;
  animated?: boolean;
  style?: StyleProp<ViewStyle>;
}

const SheetContext = createContext({ close: () => {}, closeThen: (_next: () => void) => {} });

/** Closes the surrounding sheet with its animation. */
export const useCloseSheet = () => useContext(SheetContext).close;

/** Closes the sheet, then runs the action. Use it for navigation, which would interrupt the animation. */
export const useCloseSheetThen = () => useContext(SheetContext).closeThen;

export function Sheet({
  open,
  hidden = false,
  onClose,
  label,
  animated = true,
  ...panelProps
}: SheetProps) {
  const [closing, setClosing] = useState(false);
  const nextAction = useRef<() => void>(undefined);
  const close = () => setClosing(true);
  const closeThen = (action: () => void) => {
    nextAction.current = action;
    close();
  };

  function handleExit() {
    onClose();
    nextAction.current?.();
    nextAction.current = undefined;
  }
  const duration = animated ? 260 : 0;
  const { present, progress } = usePresence(open && !closing, duration, handleExit, hidden);
  // Also if a response closes the sheet after the customer has.
  if (closing && !present) setClosing(false);

  /** While the sheet is closing, back cancels the next action or goes to the layer below. */
  function handleBack() {
    if (open && !closing) return close();
    if (!nextAction.current) return false;
    nextAction.current = undefined;
  }

  if (!present) return null;
  return (
    <Overlay label={label} hidden={hidden} onBack={handleBack}>
      <SheetContext value={{ close, closeThen }}>
        <Panel {...panelProps} progress={progress} />
      </SheetContext>
    </Overlay>
  );
}

interface PanelProps extends Omit<
  SheetProps,
  'open' | 'hidden' | 'onClose' | 'label' | 'animated'
> {
  /** From 0 (below the screen) to 1 (open). */
  progress: Animated.Value;
}

/** Rendered inside the overlay, so that gestures only work while the sheet is the top layer. */
function Panel(props: PanelProps) {
  const {
    children,
    header,
    footer,
    skipLinkLabel,
    maxHeight,
    scroll = true,
    style,
    progress,
  } = props;
  const { closeOnDrag = false, closeOnBackdrop = false } = props;
  const close = useCloseSheet();
  const content = useRef<ViewInstance>(null);
  const [height, setHeight] = useState(maxHeight);
  const { top } = useSafeAreaInsets();

  /** Dragging the content only closes the sheet if it’s scrolled to the top. */
  const scrollOffset = useRef(0);
  const dragOptions = {
    axis: 'y',
    shouldStart: (distance: number) => closeOnDrag && distance > 0,
    onMove: (distance: number) => progress.setValue(1 - Math.max(0, distance) / height),
    onEnd: (distance: number, speed: number) =>
      distance > height / 3 || speed > 0.5
        ? close()
        : Animated.spring(progress, { toValue: 1, bounciness: 0, ...nativeDriver }).start(),
  } as const;
  const headerDrag = useDrag({ ...dragOptions, threshold: 4 });
  const contentDrag = useDrag({
    ...dragOptions,
    shouldStart: (distance) =>
      scroll && scrollOffset.current <= 0 && dragOptions.shouldStart(distance),
  });

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <KeyboardAvoidingView behavior="padding" style={[styles.screen, { paddingTop: top }]}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, { opacity: progress }]}>
        <Pressable
          style={styles.fill}
          accessible={false}
          tabIndex={-1}
          onPress={closeOnBackdrop ? close : undefined}
        />
      </Animated.View>
      <Animated.View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[
          styles.panel,
          getContrastOutline(styles.panel),
          { maxHeight },
          style,
          { transform: [{ translateY }] },
        ]}
      >
        <View {...headerDrag} style={styles.handle}>
          {closeOnDrag && <View style={styles.grip} />}
          {header}
        </View>
        <View ref={content} {...contentDrag} style={styles.content}>
          {footer && <SkipLink label={skipLinkLabel} content={content} />}
          {scroll ? (
            <ScrollableContent onScroll={(y) => (scrollOffset.current = y)}>
              {children}
            </ScrollableContent>
          ) : (
            children
          )}
        </View>
        {footer}
      </Animated.View>
    </KeyboardAvoidingView>
  );
}

interface ContentProps {
  children: ReactNode;
  onScroll: (y: number) => void;
}

function ScrollableContent({ children, onScroll }: ContentProps) {
  const list = useRef<ScrollViewInstance>(null);
  const scrollOffset = useRef(0);
  const onFocus = useScrollToFocusedInput(list, scrollOffset);
  const [isAtTop, setAtTop] = useState(true);
  return (
    <ScrollView
      ref={list}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        const { y } = nativeEvent.contentOffset;
        scrollOffset.current = y;
        setAtTop(y <= 0);
        onScroll(y);
      }}
      style={[styles.content, isAtTop && styles.draggable]}
    >
      <View onFocus={onFocus}>{children}</View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  fill: { flex: 1 },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.51)' },
  panel: { flexShrink: 1, backgroundColor: '#FFFFFF', overflow: 'hidden' },
  content: { flexShrink: 1, flexGrow: 0 },
  // Prevents the browser from handling a downward swipe.
  draggable: { touchAction: 'pan-x pan-down' } as unknown as ViewStyle,
  handle: { touchAction: 'none', userSelect: 'none' } as ViewStyle,
  grip: {
    alignSelf: 'center',
    width: 36,
    height: 4,
    marginTop: 8,
    borderRadius: 2,
    backgroundColor: '#D5D5D5',
  },
});
