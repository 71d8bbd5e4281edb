import { View } from 'react-native';
import { Path, Svg } from '@/platform/svg';

const size = { width: 80, height: 40 };
const margin = 10;

type Point = [x: number, y: number];

/** From the left margin to the right edge; zero on the lower margin, the largest value on the upper one. */
export function pointsOf(values: readonly number[]): Point[] {
  const largest = Math.max(...values);
  const free = size.height - 2 * margin;
  return values.map((value, index) => [
    margin + (size.width - margin) * (values.length > 1 ? index / (values.length - 1) : 0.5),
    size.height - margin - free * (largest ? value / largest : 0.5),
  ]);
}

/** A cardinal spline of tension 0.5 through the points. */
export function splineOf(points: readonly Point[]): string {
  const steps = points.slice(1).map((to, index) => {
    const from = points[index];
    const before = points[index - 1] ?? from;
    const after = points[index + 2] ?? to;
    const leave = index > 0 ? [0, 1].map((axis) => from[axis] + (to[axis] - before[axis]) / 12) : from;
    const arrive =
      index + 2 < points.length ? [0, 1].map((axis) => to[axis] - (after[axis] - from[axis]) / 12) : to;
    return `C${[leave, arrive, to].flat().join(' ')}`;
  });
  return points.length ? `M${points[0].join(' ')}${steps.join('')}` : '';
}

/** A small curve of a series; without a series it takes no room. */
export function BillListItemChart({ datasets }: { datasets?: readonly number[] | null }) {
  if (!datasets) return null;
  return (
    <View style={size}>
      {datasets.length > 1 && (
        <Svg {...size}>
          <Path d={splineOf(pointsOf(datasets))} stroke="rgba(255,0,0,1)" strokeWidth={1} fill="none" />
        </Svg>
      )}
    </View>
  );
}
