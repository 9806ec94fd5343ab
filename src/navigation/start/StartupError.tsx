import { localisation } from '#/platform/localisation';
import { FallbackScreen } from '#/platform/fallbackScreen';

const strings = {
  en: { message: 'We couldn’t load the app', tryAgain: 'Try again' },
  ar: { message: 'تعذّر فتح المتجر', tryAgain: 'حاول مرة أخرى' },
};

/** Shown if the app fails to load. Only uses what is already loaded. */
export function StartupError({ onRetry }: { onRetry: () => void }) {
  const { message, tryAgain } = strings[localisation.isRightToLeft ? 'ar' : 'en'];
  return <FallbackScreen text={message} action={tryAgain} onAction={onRetry} />;
}
