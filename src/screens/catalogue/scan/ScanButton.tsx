import { Touchable, useLanguage } from '#/components';
import { ScanAnimation } from '#/components/illustration/ScanAnimation';
import { type ByCountry, selectForPlatform } from '#/core/settings';
import { useAppSelector } from '#/core/store';

interface ScanButtonProps {
  /** The platforms that have a scanner, by country. */
  enabledByCountry: ByCountry<unknown>;
  onPress: () => void;
}

const translations = { en: 'Scan a barcode', ar: 'مسح رمز منتج' };

export function ScanButton({ enabledByCountry, onPress }: ScanButtonProps) {
  const label = translations[useLanguage()];
  const country = useAppSelector(({ auth }) => auth.country);
  if (selectForPlatform(enabledByCountry[country]) !== true) return null;
  return (
    <Touchable label={label} hitSlop={10} onPress={onPress}>
      <ScanAnimation />
    </Touchable>
  );
}
