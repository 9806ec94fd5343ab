const DIGITS = '23456789CFGHJMPQRVWX';
/** The last of its five pairs of digits tells cells of 1/8000 of a degree apart. */
const CELLS = 8000;

/** The open location code of a point: "7HQQ6795+R3". */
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
