import { Circle, Svg } from '#/platform/svg';

const SIZE = 30;
const WIDTH = 4;
const radius = (SIZE - WIDTH) / 2;
const length = 2 * Math.PI * radius;

/** A ring that fills from the top; the words beside it tell the same. */
export const ProgressRing = ({ progress }: { progress: number }) => (
  <Svg width={SIZE} height={SIZE} aria-hidden>
    {[
      { color: '#F6F6F8', part: 1 },
      { color: '#04A585', part: progress },
    ].map(({ color, part }) => (
      <Circle
        key={color}
        cx={SIZE / 2}
        cy={SIZE / 2}
        r={radius}
        fill="none"
        stroke={color}
        strokeWidth={WIDTH}
        strokeDasharray={[part * length, length]}
        transform={`rotate(-90 ${SIZE / 2} ${SIZE / 2})`}
      />
    ))}
  </Svg>
);
