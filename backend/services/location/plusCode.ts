const DIGITS = '23456789CFGHJMPQRVWX';
/** Cells per degree at a code length of ten digits. */
const CELLS = 8000;

/** Returns the Open Location Code of a point, e.g. "7HQQ6795+R3". */
export function plusCode(lat: number, lng: number): string {
  let row = Math.floor((lat + 90) * CELLS);
  let column = Math.floor((lng + 180) * CELLS);
  let code = '';
  for (let pair = 0; pair < 5; pair += 1) {
    code = `${DIGITS[row % 20]}${DIGITS[column % 20]}${code}`;
    row = Math.floor(row / 20);
    column = Math.floor(column / 20);
  }
  return `${code.slice(0, 8)}+${code.slice(8)}`;
}
