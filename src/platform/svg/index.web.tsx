import type { SVGProps } from 'react';

/** The browser draws vectors itself: the elements' own names take the same attributes. */
export const Circle = 'circle';
export const Ellipse = 'ellipse';
export const G = 'g';
export const Line = 'line';
export const Path = 'path';
export const Rect = 'rect';

/** What a drawing shows is told by what it stands in, if it matters. */
export const Svg = (props: SVGProps<SVGSVGElement>) => <svg aria-hidden {...props} />;
