import { localisation } from '#/platform/localisation';
import { FallbackScreen } from '#/platform/fallbackScreen';

const words = {
  en: { problem: 'We couldn’t load the app', tryAgain: 'Try again' },
  ar: { problem: 'تعذّر فتح المتجر', tryAgain: 'حاول مرة أخرى' },
};

/** Stands where the shop should be, drawn without anything that may be what could not be loaded. */
export function StartupError({ onRetry }: { onRetry: () => void }) {
  const { problem, tryAgain } = words[localisation.isRightToLeft ? 'ar' : 'en'];
  return <FallbackScreen text={problem} action={tryAgain} onAction={onRetry} />;
}
