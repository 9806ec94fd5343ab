/** SVG paths of a flag, from back to front, in a 35 × 35 view box. */
export type FlagDrawing = { fill: string; path: string }[];

const square = 'M0 0H35V35H0z';

export const flags = {
  ae: [
    { fill: '#fff', path: square },
    { fill: '#00843d', path: 'M0 0H35V11.67H0z' },
    { fill: '#000', path: 'M0 23.33H35V35H0z' },
    { fill: '#c8102e', path: 'M0 0H10V35H0z' },
  ],
  bh: [
    { fill: '#fff', path: square },
    {
      fill: '#da291c',
      path: 'M10.5 0L17.5 3.5 10.5 7L17.5 10.5 10.5 14L17.5 17.5 10.5 21L17.5 24.5 10.5 28L17.5 31.5 10.5 35H35V0z',
    },
  ],
  qa: [
    { fill: '#fff', path: square },
    {
      fill: '#8a1538',
      path: 'M10.5 0L15.5 1.94 10.5 3.89L15.5 5.83 10.5 7.78L15.5 9.72 10.5 11.67L15.5 13.61 10.5 15.56L15.5 17.5 10.5 19.44L15.5 21.39 10.5 23.33L15.5 25.28 10.5 27.22L15.5 29.17 10.5 31.11L15.5 33.06 10.5 35H35V0z',
    },
  ],
  om: [
    { fill: '#fff', path: square },
    { fill: '#009639', path: 'M0 23.33H35V35H0z' },
    { fill: '#da291c', path: 'M0 0H10V35H0zM10 11.67H35V23.33H10z' },
    // Two crossed swords behind a dagger
    {
      fill: '#fff',
      path: 'M2 3.2L2.7 2.5 8 8.3 7.3 9zM8 3.2L2.7 9 2 8.3 7.3 2.5zM4.4 2H5.6V6.2L6.6 8.2 5.4 9.4 4.4 7z',
    },
  ],
} satisfies Record<string, FlagDrawing>;
