/** The browser draws vectors itself: the elements' own names take the same attributes. */
export const Circle = 'circle';
export const Ellipse = 'ellipse';
export const G = 'g';
export const Line = 'line';
export const Path = 'path';
export const Rect = 'rect';
export const Svg = 'svg';
