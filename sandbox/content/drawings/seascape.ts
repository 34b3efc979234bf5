import { chance } from '../../chance.ts';
import {
  box,
  colour,
  disc,
  gradient,
  HEIGHT,
  line,
  picture,
  placed,
  ridge,
  shape,
  WIDTH,
} from './paper.ts';

export type Hour = 'morning' | 'noon' | 'sunset' | 'dusk';

const HORIZON = 470;

interface Light {
  readonly sky: readonly string[];
  readonly sea: readonly string[];
  readonly hills: readonly string[];
  readonly sun: { readonly x: number; readonly y: number; readonly fill: string };
  readonly glitter: string;
  readonly windows: string;
}

const lights: Readonly<Record<Hour, Light>> = {
  morning: {
    sky: ['#7cc4d6', '#bfe4ea', '#ffe7c2'],
    sea: ['#5cb7c4', '#11899a', '#00616f'],
    hills: ['#8fb9bd', '#5f9a9b', '#3c7d7d'],
    sun: { x: 880, y: 380, fill: '#fff4d6' },
    glitter: '#fff6df',
    windows: '#2b5666',
  },
  noon: {
    sky: ['#2f9fc4', '#86cfe2', '#dff4f6'],
    sea: ['#3fb3c0', '#008193', '#00505c'],
    hills: ['#7fb3a8', '#4d9184', '#2f7265'],
    sun: { x: 250, y: 130, fill: '#fffbe8' },
    glitter: '#e9fbfc',
    windows: '#1f4c5c',
  },
  sunset: {
    sky: ['#21606f', '#d77e58', '#ffc86a'],
    sea: ['#d98a5f', '#1d7482', '#003c47'],
    hills: ['#8f5f5c', '#5f4a56', '#33394c'],
    sun: { x: 640, y: 430, fill: '#ffe9a8' },
    glitter: '#ffd98c',
    windows: '#ffd277',
  },
  dusk: {
    sky: ['#0d2b42', '#2b5a78', '#e39a78'],
    sea: ['#6d7f8f', '#0f4a5b', '#00262e'],
    hills: ['#3d5468', '#263f54', '#152b40'],
    sun: { x: 930, y: 150, fill: '#f4f0de' },
    glitter: '#f2cfae',
    windows: '#ffd277',
  },
};

function sky(light: Light, random: () => number): string {
  const clouds = Array.from({ length: 4 }, () => {
    const [x, y, size] = [random() * WIDTH, 60 + random() * 230, 0.6 + random() * 0.9];
    const puffs = [0, 46, 96, 150].map(
      (offset, index) =>
        `<ellipse cx="${offset}" cy="${-(index % 2) * 12}" rx="${56 - index * 3}" ry="${18 + (index % 2) * 10}"/>`,
    );
    return `<g transform="translate(${x} ${y}) scale(${size})" fill="#fff" opacity="0.35">${puffs.join('')}</g>`;
  });
  const { x, y, fill } = light.sun;
  return [
    gradient('sky', light.sky),
    box(0, 0, WIDTH, HORIZON + 2, 'url(#sky)'),
    disc(x, y, 190, fill, 'opacity="0.14"'),
    disc(x, y, 110, fill, 'opacity="0.22"'),
    disc(x, y, 54, fill),
    ...clouds,
  ].join('');
}

function sea(light: Light, random: () => number): string {
  const glitter = Array.from({ length: 34 }, () => {
    const depth = random() ** 1.6;
    const spread = 60 + depth * 330;
    const x = light.sun.x + (random() - 0.5) * spread * 2;
    const y = HORIZON + 8 + depth * 250;
    const length = 12 + depth * 70;
    return line(
      `M${x} ${y}h${length}`,
      light.glitter,
      2 + depth * 4,
      `opacity="${0.65 - depth * 0.4}"`,
    );
  });
  const waves = [0, 1, 2, 3].map((row) => {
    const y = HORIZON + 95 + row * 66;
    const step = 150 + row * 40;
    const shift = random() * step;
    const points: [number, number][] = [];
    for (let x = -step - shift, up = row % 2; x < WIDTH + step * 2; x += step / 2, up++) {
      points.push([x, y + (up % 2 ? 9 + row * 3 : 0)]);
    }
    return shape(
      ridge(points, HEIGHT),
      row % 2 ? '#ffffff' : '#00323b',
      `opacity="${row % 2 ? 0.06 : 0.1}"`,
    );
  });
  return [
    gradient('sea', light.sea),
    box(0, HORIZON, WIDTH, HEIGHT - HORIZON, 'url(#sea)'),
    ...waves,
    ...glitter,
  ].join('');
}

function hills(light: Light, random: () => number, height: number): string {
  return light.hills
    .slice(0, 2)
    .map((fill, row) => {
      const points: [number, number][] = [];
      for (let x = -100; x <= WIDTH + 150; x += 130) {
        const slope = Math.sin((x / WIDTH) * Math.PI * (1.1 + row * 0.8) + row * 2) * 0.5 + 0.5;
        points.push([
          x,
          HORIZON - 12 - slope * height * (1 - row * 0.45) - random() * height * 0.3,
        ]);
      }
      return shape(ridge(points, HORIZON + 2), fill);
    })
    .join('');
}

const walls = ['#fffaf0', '#fbe9d0', '#f6d9b8', '#ffffff', '#f3e3da'];

function town(light: Light, random: () => number, hour: Hour): string {
  const dim = hour === 'dusk' ? 0.62 : hour === 'sunset' ? 0.82 : 1;
  const houses: string[] = [];
  for (const row of [0, 1]) {
    for (let x = 60 + row * 26; x < WIDTH - 60;) {
      const width = 34 + random() * 40;
      const height = 30 + random() * 46 + (1 - row) * 30;
      const y = HORIZON - height;
      const fill = walls[Math.floor(random() * walls.length)];
      houses.push(box(x, y, width, height, fill));
      if (random() > 0.55)
        houses.push(shape(`M${x - 3} ${y}l${width / 2 + 3} -13l${width / 2 + 3} 13Z`, '#c8714b'));
      for (let wx = x + 8; wx < x + width - 10; wx += 15) {
        for (let wy = y + 10; wy < HORIZON - 14; wy += 20) {
          if (random() > 0.25) houses.push(box(wx, wy, 6, 9, light.windows, 1, 'opacity="0.75"'));
        }
      }
      x += width + (random() > 0.8 ? 26 : 1);
    }
  }
  const quay = box(0, HORIZON - 5, WIDTH, 9, '#c9bba5');
  return `<g style="filter:brightness(${dim})">${houses.join('')}${quay}</g>`;
}

/** What a traveller recognises the place by. */
export type Landmark =
  'cathedral' | 'lighthouse' | 'castle' | 'tower' | 'minaret' | 'volcano' | 'rock';

const landmarks: Readonly<Record<Landmark, string>> = {
  cathedral:
    box(0, -130, 190, 130, '#efd3a3') +
    [14, 52, 90, 128, 166]
      .map((x) => box(x, -150, 12, 150, '#e2bf86') + shape(`M${x - 1} -150l7 -26l7 26Z`, '#d9b175'))
      .join('') +
    disc(95, -92, 20, '#a46f4a') +
    disc(95, -92, 12, '#5f90a0') +
    shape('M82 0v-38a13 13 0 0 1 26 0v38Z', '#7c5a43') +
    [32, 70, 108, 146].map((x) => shape(`M${x} -26v-34a6 6 0 0 1 12 0v34Z`, '#7d6a5b')).join(''),
  lighthouse:
    shape('M0 0l9 -170h30l9 170Z', '#ffffff') +
    shape('M3 -52h42l2 38H1ZM7 -124h34l2 36H5Z', colour.coral) +
    box(5, -178, 38, 9, colour.navy, 2) +
    box(12, -202, 24, 24, '#ffe39a') +
    shape('M8 -202l16 -18l16 18Z', colour.navy),
  castle:
    shape('M-90 0l26 -112h300l34 112Z', '#c9a06b') +
    shape('M0 -112v-52h34v-12h12v12h14v-12h12v12h14v-12h12v12h34v52Z', '#dcb680') +
    box(150, -150, 46, 40, '#dcb680') +
    shape('M146 -150l27 -22l27 22Z', '#b5653f') +
    [20, 58, 96].map((x) => box(x, -146, 8, 16, '#7d5b3c', 3)).join(''),
  tower:
    line('M0 0L26 -190M52 0L26 -190M8 -56h36M14 -104h24M19 -146h14', '#6d7f88', 6) +
    disc(26, -196, 8, colour.coral) +
    line('M26 -190Q200 -150 420 -90', '#5f7078', 2) +
    box(196, -147, 26, 16, colour.coral, 4),
  minaret:
    box(0, -150, 34, 150, '#f4ead8') +
    box(-4, -156, 42, 8, '#c7ab84') +
    box(8, -182, 18, 28, '#f4ead8') +
    shape('M5 -182a12 14 0 0 1 24 0Z', '#2f8f83') +
    box(11, -120, 12, 26, '#2f8f83', 6) +
    box(34, -62, 150, 62, '#fbf4e6') +
    shape('M66 -62a42 40 0 0 1 84 0Z', '#2f8f83'),
  volcano:
    shape('M-260 0C-120 -40 -60 -200 0 -262h46C110 -190 190 -40 330 0Z', '#6d7f92') +
    shape('M-22 -234L0 -262h46l24 32q-20 18 -36 2q-22 20 -56 -6Z', '#f4f7f8'),
  rock:
    shape(
      'M-120 0C-90 -60 -76 -176 -20 -214C20 -240 50 -170 92 -150C140 -120 150 -40 196 0Z',
      '#8f8a78',
    ) +
    shape(
      'M-20 -214C20 -240 50 -170 92 -150C60 -120 20 -60 30 0H-20C-30 -90 -40 -150 -20 -214Z',
      '#a7a08a',
    ),
};

export function harbour(name: string, hour: Hour, landmark: Landmark): string {
  const random = chance(name);
  const light = lights[hour];
  const behind = landmark === 'volcano' || landmark === 'rock';
  const mark = placed(
    330 + random() * 320,
    HORIZON - (behind ? 10 : 44),
    behind ? 1.2 : 1.25,
    landmarks[landmark],
  );
  return picture(
    sky(light, random),
    behind ? mark : '',
    hills(light, random, behind ? 70 : 150),
    behind ? '' : mark,
    town(light, random, hour),
    sea(light, random),
    ferryAt(170 + random() * 360, 640, 0.78, light, 'CORVENNA'),
  );
}

export function openSea(name: string, hour: Hour, shipName = 'CORVENNA', fast = false): string {
  const random = chance(name);
  const light = lights[hour];
  return picture(
    sky(light, random),
    hills(light, random, 46),
    sea(light, random),
    ferryAt(190, 640, 1.32, light, shipName, fast),
  );
}

/** The first picture of the home video. */
export function homeView(): string {
  const random = chance('home');
  const light = lights.sunset;
  return picture(
    sky(light, random),
    hills(light, random, 60),
    sea(light, random),
    ferryAt(345, 600, 0.82, light, 'CORVENNA'),
  );
}

function ferryAt(
  x: number,
  y: number,
  scale: number,
  light: Light,
  name: string,
  fast = false,
): string {
  const ship = fast ? fastFerry(light, name) : ferry(light, name);
  return placed(
    x,
    y,
    scale,
    `<g transform="scale(1 -0.34)" opacity="0.2">${ship}</g>`,
    ship,
    shape(
      'M-34 4Q40 -12 110 2T330 1T560 2Q600 -10 664 5Q500 20 300 14T-34 4Z',
      '#ffffff',
      'opacity="0.75"',
    ),
  );
}

function ferry(light: Light, name: string): string {
  const row = (from: number, to: number, y: number, gap: number) =>
    Array.from({ length: Math.floor((to - from) / gap) }, (_, index) =>
      box(from + index * gap, y, gap * 0.55, 9, light.windows, 2),
    ).join('');
  const boats = [210, 268, 326].map(
    (x) =>
      shape(`M${x} -121h42q-3 12 -12 12h-18q-9 0 -12 -12Z`, colour.coral) +
      box(x + 3, -126, 36, 6, '#f6f1ea', 3),
  );
  return [
    // Decks, from the highest down.
    shape('M396 -196h44l26 26h-82Z', '#f7fafb') + shape('M432 -190h10l17 16h-27Z', colour.navy),
    box(90, -172, 372, 26, '#ffffff', 3),
    row(106, 440, -164, 20),
    box(56, -148, 434, 30, '#f2f6f7', 3),
    row(70, 206, -139, 18) + row(384, 480, -139, 18),
    box(22, -120, 498, 38, '#ffffff', 4),
    row(40, 200, -108, 17) + row(384, 508, -108, 17),
    ...boats,
    // The funnel with the company's wave.
    shape('M126 -172l14 -56h62l8 56Z', colour.sea) + shape('M138 -220l2 -8h62l1 8Z', colour.night),
    line('M144 -192q11 -12 22 0t22 0', '#ffffff', 6),
    line('M418 -196v-34M408 -220h20', '#d7dfe2', 3),
    // Hull.
    shape('M4 -84H572Q600 -84 622 -92Q590 -34 548 0H44Q10 -6 4 -84Z', '#ffffff'),
    shape('M12 -40H589Q570 -18 548 0H44Q20 -4 12 -40Z', colour.sea),
    shape('M22 -16H566L548 0H44Q28 -2 22 -16Z', colour.night),
    `<text x="318" y="-52" font-size="25" font-weight="800" letter-spacing="5" text-anchor="middle" fill="${colour.deep}">${name}</text>`,
  ].join('');
}

function fastFerry(light: Light, name: string): string {
  return [
    shape('M150 -168q60 -14 190 -10l70 34H138Z', '#f4f8f9'),
    shape('M236 -164q60 -8 100 -4l46 20H226Z', colour.navy),
    shape('M20 -92L44 -146H430Q520 -140 590 -92Z', '#ffffff'),
    shape('M62 -128H436Q486 -124 524 -104H52Z', light.windows),
    shape('M60 -146l10 -34h46l6 34Z', colour.coral),
    line('M300 -178v-30M290 -200h20', '#d7dfe2', 3),
    shape('M4 -92H620L668 -84L520 0H40Q8 -10 4 -92Z', '#ffffff'),
    shape('M10 -54H615L520 0H40Q14 -8 10 -54Z', colour.sea),
    shape('M20 -20H555L520 0H40Q24 -4 20 -20Z', colour.night),
    `<text x="300" y="-65" font-size="24" font-weight="800" letter-spacing="5" text-anchor="middle" fill="${colour.deep}">${name}</text>`,
  ].join('');
}
