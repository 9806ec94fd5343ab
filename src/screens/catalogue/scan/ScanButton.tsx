import { Touchable, useLanguage } from '#/components';
import { ScanAnimation } from '#/components/illustration/ScanAnimation';
import { type ByCountry, selectForPlatform } from '#/core/settings';
import { useAppSelector } from '#/core/store';

interface ScanButtonProps {
  /** For each country, on which platforms there is a scanner. */
  enabledByCountry: ByCountry<unknown>;
  onPress: () => void;
}

const words = { en: 'Scan a barcode', ar: 'مسح رمز منتج' };

export function ScanButton({ enabledByCountry, onPress }: ScanButtonProps) {
  const label = words[useLanguage()];
  const country = useAppSelector(({ auth }) => auth.country);
  if (selectForPlatform(enabledByCountry[country]) !== true) return null;
  return (
    <Touchable label={label} hitSlop={10} onPress={onPress}>
      <ScanAnimation />
    </Touchable>
  );
}
