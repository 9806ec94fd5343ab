import type { SVGProps } from 'react';

/** Native SVG elements support the same attributes. */
export const Circle = 'circle';
export const Ellipse = 'ellipse';
export const G = 'g';
export const Line = 'line';
export const Path = 'path';
export const Rect = 'rect';

/** Hidden from screen readers. If an icon has a meaning, its parent has the label. */
export const Svg = (props: SVGProps<SVGSVGElement>) => <svg aria-hidden {...props} />;
