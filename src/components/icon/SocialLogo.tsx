import { Path, Svg } from '#/platform/svg';

interface SocialLogoProps {
  provider: 'apple' | 'google';
  size?: number;
  color?: string;
}

export const SocialLogo = ({ provider, size = 20, color = '#000000' }: SocialLogoProps) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" fill="none">
    {provider === 'apple' ? (
      <Path d={apple} fill={color} />
    ) : (
      google.map(({ color, arc }) => <Path key={color} d={arc} stroke={color} strokeWidth={3.8} />)
    )}
  </Svg>
);

const apple =
  'M12 8.3c1.2-.7 2.3-1.2 3.6-1.2 1.9 0 3.5 1 4.3 2.7-1.6.7-2.6 2-2.6 3.7 0 1.8 1.1 3.3 2.9 3.9-1 2.6-2.7 4.6-4.6 4.6-1.3 0-2-.7-3.5-.7s-2.3.7-3.5.7C6 22 3.7 17.7 3.7 13.7c0-4 2.3-6.6 5.1-6.6 1.2 0 2.3.5 3.2 1.2zM12.1 6.3c0-2.3 1.5-4 3.7-4.3.1 2.4-1.5 4.2-3.7 4.3z';

const google = [
  { color: '#EA4335', arc: 'M17.95 6.65A8 8 0 0 0 5.07 8' },
  { color: '#FBBC05', arc: 'M5.07 8A8 8 0 0 0 5.07 16' },
  { color: '#34A853', arc: 'M5.07 16A8 8 0 0 0 17.66 17.66' },
  { color: '#4285F4', arc: 'M17.66 17.66A8 8 0 0 0 20 12H12' },
];
