import { Component, type ReactNode, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loader, palette, SmallButton, VelmoraText } from '#/components';
import { genericErrorText } from '#/core/constants/errors';
import { logError } from '#/core/report';
import { useAppSelector } from '#/core/store';

/** Shows a loader until a screen is there, and a way on should it break. */
export class ScreenFrame extends Component<{ children: ReactNode }> {
  override state = { isBroken: false };

  static getDerivedStateFromError = () => ({ isBroken: true });

  override componentDidCatch(error: unknown) {
    logError(error);
  }

  override render() {
    if (this.state.isBroken) return <Broken onRetry={() => this.setState({ isBroken: false })} />;
    return <Suspense fallback={<Loader />}>{this.props.children}</Suspense>;
  }
}

function Broken({ onRetry }: { onRetry: () => void }) {
  const language = useAppSelector(({ auth }) => auth.language);
  return (
    <View style={styles.screen}>
      <VelmoraText center>{genericErrorText(language)}</VelmoraText>
      <SmallButton
        label={language === 'ar' ? 'حاول مرة أخرى' : 'Try again'}
        onPress={onRetry}
        extraStyle={styles.retry}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: 40, backgroundColor: palette.white },
  retry: { alignSelf: 'center', marginTop: 20 },
});
