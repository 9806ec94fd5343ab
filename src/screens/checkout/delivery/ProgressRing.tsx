import { Circle, Svg } from '#/platform/svg';

const SIZE = 30;
const WIDTH = 4;
const radius = (SIZE - WIDTH) / 2;
const circumference = 2 * Math.PI * radius;

/** Hidden from screen readers, as the text next to it says the same. */
export const ProgressRing = ({ progress }: { progress: number }) => (
  <Svg width={SIZE} height={SIZE} aria-hidden>
    {[
      { color: '#F6F6F8', fraction: 1 },
      { color: '#04A585', fraction: progress },
    ].map(({ color, fraction }) => (
      <Circle
        key={color}
        cx={SIZE / 2}
        cy={SIZE / 2}
        r={radius}
        fill="none"
        stroke={color}
        strokeWidth={WIDTH}
        strokeDasharray={[fraction * circumference, circumference]}
        transform={`rotate(-90 ${SIZE / 2} ${SIZE / 2})`}
      />
    ))}
  </Svg>
);
