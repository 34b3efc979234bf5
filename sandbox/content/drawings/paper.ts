/** The company's colours, as in the app. */
export const colour = {
  night: '#00323b',
  deep: '#005b68',
  sea: '#008193',
  foam: '#d6eef1',
  navy: '#14324a',
  coral: '#e4572e',
  blush: '#fdeee9',
  sun: '#ffc24b',
  paper: '#ffffff',
} as const;

export const WIDTH = 1200;
export const HEIGHT = 800;

export function picture(...parts: readonly string[]): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}" width="${WIDTH}" height="${HEIGHT}" preserveAspectRatio="xMidYMid slice" font-family="Figtree, system-ui, sans-serif">${parts.join('')}</svg>`;
}

export function gradient(
  id: string,
  stops: readonly string[],
  direction = 'x2="0" y2="1"',
): string {
  const steps = stops.map(
    (stop, index) => `<stop offset="${index / (stops.length - 1)}" stop-color="${stop}"/>`,
  );
  return `<defs><linearGradient id="${id}" ${direction}>${steps.join('')}</linearGradient></defs>`;
}

export function box(
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  radius = 0,
  more = '',
): string {
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" ${more}/>`;
}

export function shape(path: string, fill: string, more = ''): string {
  return `<path d="${path}" fill="${fill}" ${more}/>`;
}

export function line(path: string, stroke: string, width: number, more = ''): string {
  return `<path d="${path}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
}

export function disc(x: number, y: number, radius: number, fill: string, more = ''): string {
  return `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" ${more}/>`;
}

export function placed(x: number, y: number, scale: number, ...parts: readonly string[]): string {
  return `<g transform="translate(${x} ${y}) scale(${scale})">${parts.join('')}</g>`;
}

export function car(fill: string): string {
  return [
    shape('M10 -46Q20 -56 62 -60L96 -104H206L250 -60Q296 -56 300 -22V-12H6Z', fill),
    shape('M82 -62L106 -94H146V-62ZM156 -94H200L228 -62H156Z', colour.foam),
    ...[72, 236].map((x) => disc(x, -10, 28, '#22323a') + disc(x, -10, 12, '#c9d3d6')),
    box(286, -44, 14, 12, '#ffe39a', 4),
  ].join('');
}

/** A soft line through points, closed along the bottom of the picture. */
export function ridge(points: readonly (readonly [number, number])[], bottom: number): string {
  const [first, ...rest] = points;
  let path = `M${first[0]} ${bottom}L${first[0]} ${first[1]}`;
  let [fromX, fromY] = first;
  for (const [x, y] of rest) {
    const middle = (fromX + x) / 2;
    path += `C${middle} ${fromY} ${middle} ${y} ${x} ${y}`;
    [fromX, fromY] = [x, y];
  }
  return `${path}L${fromX} ${bottom}Z`;
}

/** Looks up a name that came with an address, which may be any. */
export function known<T>(table: Readonly<Record<string, T>>, name: string): T | undefined {
  return Object.hasOwn(table, name) ? table[name] : undefined;
}
