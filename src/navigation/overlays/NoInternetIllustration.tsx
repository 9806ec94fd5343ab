import { Circle, Path, Svg } from '#/platform/svg';

export const NoInternetIllustration = () => (
  <Svg width={228.8} height={228.8} viewBox="0 0 228.8 228.8" fill="none">
    <Circle cx={114.4} cy={114.4} r={114.4} fill="#fff" />
    {waves.map((wave) => (
      <Path key={wave} d={wave} fill="#e3e3e3" />
    ))}
    {waves.map((wave) => (
      <Path key={wave} d={wave} stroke="#333" strokeWidth={1.5} transform="translate(-3 -2)" />
    ))}
    <Circle cx={165} cy={68} r={27} fill="#fff" />
    <Circle cx={165} cy={68} r={21} fill="#d12e27" />
    <Circle cx={163} cy={66.5} r={21} stroke="#333" strokeWidth={1.5} />
    <Path d="M165 57v13M165 78v.5" stroke="#fff" strokeWidth={4.5} strokeLinecap="round" />
  </Svg>
);

/** An arc of the signal, a quarter turn wide. */
function wave(inner: number, outer: number) {
  const [x, y] = [114.4, 164];
  const reach = Math.SQRT1_2;
  const point = (side: number, radius: number) =>
    `${(x + side * radius * reach).toFixed(1)} ${(y - radius * reach).toFixed(1)}`;
  return (
    `M${point(-1, outer)}A${outer} ${outer} 0 0 1 ${point(1, outer)}` +
    `L${point(1, inner)}A${inner} ${inner} 0 0 0 ${point(-1, inner)}z`
  );
}

const waves = [
  wave(80, 97),
  wave(50, 67),
  wave(20, 37),
  'M107.4 164a7 7 0 1 0 14 0a7 7 0 1 0-14 0z',
];
