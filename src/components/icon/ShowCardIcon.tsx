import { Circle, Path, Rect, Svg } from '#/platform/svg';

import { palette } from '../theme/palette';

interface ShowCardIconProps {
  /** The brand as returned by the payments service. Spaces and case are ignored. */
  iconType?: unknown;
  width?: number;
}

/** The logo of a card brand, or a generic card if the brand is unknown. */
export function ShowCardIcon({ iconType, width = 35 }: ShowCardIconProps) {
  const brand = typeof iconType === 'string' ? iconType.replace(/\s/g, '').toLowerCase() : '';
  const Logo = logos[brand] ?? GenericCard;
  return (
    <Svg width={width} height={width * 0.6} viewBox="0 0 35 21" fill="none">
      <Rect x={0.5} y={0.5} width={34} height={20} rx={2.5} fill="#FFFFFF" stroke="#D5D5D5" />
      <Logo />
    </Svg>
  );
}

const GenericCard = () => <Path d="M1 5.5h33v4H1zM5 14h8v1.8H5z" fill={palette.grey_8} />;

const Visa = () => (
  <Path
    d="M6 7l2 7 4-7M14.5 7L13 14M22 7.6c-3-1.4-5-.2-4.6 1.4.4 1.5 3.2 1.3 3.1 3-.1 1.7-2.7 2.4-4.6 1.3M22.5 14L27 7l2 7M24.2 11.7h4"
    stroke="#1A2B7B"
    strokeWidth={1.7}
    strokeLinejoin="round"
  />
);

const Mastercard = () => (
  <>
    <Circle cx={14} cy={10.5} r={6} fill="#E2231A" />
    <Circle cx={21} cy={10.5} r={6} fill="#F5A01D" />
    <Path d="M17.5 5.63a6 6 0 0 1 0 9.74 6 6 0 0 1 0-9.74z" fill="#F0671F" />
  </>
);

const AmericanExpress = () => (
  <>
    <Rect x={1} y={1} width={33} height={19} rx={2} fill="#2671B9" />
    <Path
      d="M4.5 13.5l2.5-6 2.5 6M5.5 11.5h3M12 13.5v-6l2.3 3 2.3-3v6M24 7.5h-4v6h4M20 10.5h3.5M26.5 7.5l4 6M30.5 7.5l-4 6"
      stroke="#FFFFFF"
      strokeWidth={1.4}
      strokeLinejoin="round"
    />
  </>
);

const logos: Record<string, (() => React.JSX.Element) | undefined> = {
  visa: Visa,
  mastercard: Mastercard,
  americanexpress: AmericanExpress,
};
