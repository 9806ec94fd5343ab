import { createContext, type ReactNode, useContext, useRef, useState } from 'react';
import {
  Animated,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useDrag } from '#/platform/gestures';
import { KeyboardAvoidingView, SkipLink } from '#/platform/keyboard';
import { nativeDriver, usePresence } from '#/platform/motion';
import { Overlay } from '#/platform/overlay';

import { useScrollToFocusedInput } from './useScrollToFocusedInput';

export interface SheetProps {
  children: ReactNode;
  open: boolean;
  /** Hidden for as long as something else lies over where it stands. Keeps what was typed. */
  hidden?: boolean;
  /** Once after each closing, whatever closed the sheet. */
  onClose: () => void;
  /** What screen readers call it. */
  label: string;
  /** What the way past its content to the footer is called. */
  skipLinkLabel: string;
  /** Stands above the content. */
  header?: ReactNode;
  /** Stays below the content, which scrolls above it. */
  footer?: ReactNode;
  /** The sheet is as high as its content, up to this and to the status bar. */
  maxHeight: number;
  /** Whether the content scrolls where it is higher than that. */
  scroll?: boolean;
  closeOnDrag?: boolean;
  closeOnBackdrop?: boolean;
  animated?: boolean;
  style?: StyleProp<ViewStyle>;
}

const Closing = createContext({ close: () => {}, leaveFor: (_next: () => void) => {} });

/** Closes the sheet from inside, with its own motion. */
export const useCloseSheet = () => useContext(Closing).close;

/** The same, and then goes on: a sheet cannot close under the screen that it leads to. */
export const useCloseSheetThen = () => useContext(Closing).leaveFor;

export function Sheet({
  open,
  hidden: covered = false,
  onClose,
  label,
  animated = true,
  ...panel
}: SheetProps) {
  const [closing, setClosing] = useState(false);
  const next = useRef<() => void>(undefined);
  const close = () => setClosing(true);
  const leaveFor = (whatFollows: () => void) => {
    next.current = whatFollows;
    close();
  };

  const { present, progress } = usePresence(open && !closing, animated ? 260 : 0, () => {
    setClosing(false);
    onClose();
    next.current?.();
    next.current = undefined;
  });

  /** While it closes, going back is meant for what lies below, or calls off what was to follow. */
  function back() {
    if (open && !closing) return close();
    if (!next.current) return false;
    next.current = undefined;
  }

  if (!present) return null;
  return (
    <Overlay label={label} hidden={covered} onBack={back}>
      <Closing value={{ close, leaveFor }}>
        <Panel {...panel} shown={progress} />
      </Closing>
    </Overlay>
  );
}

interface PanelProps extends Omit<
  SheetProps,
  'open' | 'hidden' | 'onClose' | 'label' | 'animated'
> {
  /** From 0, below the screen, to 1. */
  shown: Animated.Value;
}

/** What stands in the overlay: a finger on it moves nothing while something lies over it. */
function Panel(props: PanelProps) {
  const { children, header, footer, skipLinkLabel, maxHeight, scroll = true, style, shown } = props;
  const { closeOnDrag = false, closeOnBackdrop = false } = props;
  const close = useCloseSheet();
  const content = useRef<View>(null);
  const [height, setHeight] = useState(maxHeight);
  const { top } = useSafeAreaInsets();

  /** How far the content has been scrolled: what is scrolled goes back first. */
  const scrolled = useRef(0);
  const pull = {
    axis: 'y',
    shouldStart: (distance: number) => closeOnDrag && distance > 0,
    onMove: (distance: number) => shown.setValue(1 - Math.max(0, distance) / height),
    onEnd: (distance: number, speed: number) =>
      distance > height / 3 || speed > 0.5
        ? close()
        : Animated.spring(shown, { toValue: 1, bounciness: 0, ...nativeDriver }).start(),
  } as const;
  const byHeader = useDrag({ ...pull, threshold: 4 });
  const byContent = useDrag({
    ...pull,
    shouldStart: (distance) => scroll && scrolled.current <= 0 && pull.shouldStart(distance),
  });

  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <KeyboardAvoidingView behavior="padding" style={[styles.screen, { paddingTop: top }]}>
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
        <View {...byHeader} style={styles.handle}>
          {closeOnDrag && <View style={styles.grip} />}
          {header}
        </View>
        <View ref={content} {...byContent} style={styles.content}>
          {footer && <SkipLink label={skipLinkLabel} content={content} />}
          {scroll ? (
            <Content onScroll={(y) => (scrolled.current = y)}>{children}</Content>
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

function Content({ children, onScroll }: ContentProps) {
  const list = useRef<ScrollView>(null);
  const scrolled = useRef(0);
  const onFocus = useScrollToFocusedInput(list, scrolled);
  const [isAtTop, setAtTop] = useState(true);
  return (
    <ScrollView
      ref={list}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        const { y } = nativeEvent.contentOffset;
        scrolled.current = y;
        setAtTop(y <= 0);
        onScroll(y);
      }}
      style={[styles.content, isAtTop && styles.pulled]}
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
  // Browsers would take the finger for their own scrolling.
  pulled: { touchAction: 'pan-x pan-down' } as unknown as ViewStyle,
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
