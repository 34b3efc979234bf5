import {
  box,
  car,
  colour,
  disc,
  gradient,
  HEIGHT,
  line,
  picture,
  placed,
  shape,
  WIDTH,
} from './paper.ts';

function seaView(x: number, y: number, width: number, height: number, id: string): string {
  const horizon = y + height * 0.55;
  return [
    gradient(`${id}-sky`, ['#6fc0d8', '#dff3f4', '#ffe9c9']),
    gradient(`${id}-sea`, ['#43b0bd', '#00707f']),
    `<clipPath id="${id}"><rect x="${x}" y="${y}" width="${width}" height="${height}" rx="26"/></clipPath>`,
    `<g clip-path="url(#${id})">`,
    box(x, y, width, height, `url(#${id}-sky)`),
    disc(x + width * 0.72, horizon - height * 0.2, height * 0.09, '#fff7dc'),
    shape(`M${x} ${horizon}q${width * 0.2} ${-height * 0.16} ${width * 0.42} 0Z`, '#7fb0ab'),
    box(x, horizon, width, height, `url(#${id}-sea)`),
    line(
      `M${x + width * 0.6} ${horizon + 16}h${width * 0.2}M${x + width * 0.56} ${horizon + 34}h${width * 0.3}`,
      '#f4fdfd',
      4,
      'opacity="0.6"',
    ),
    '</g>',
  ].join('');
}

function armchair(fabric: string, shade: string): string {
  return [
    box(8, -26, 14, 26, '#3a4a53', 4),
    box(118, -26, 14, 26, '#3a4a53', 4),
    shape('M0 -64Q-6 -246 24 -262H104Q132 -248 132 -64Z', fabric),
    shape('M22 -250H106Q114 -228 112 -204H18Q16 -230 22 -250Z', '#ffffff', 'opacity="0.85"'),
    line('M30 -180H104M28 -142H106', shade, 5, 'opacity="0.55"'),
    box(-12, -92, 154, 66, shade, 20),
    box(-22, -124, 28, 92, fabric, 13),
    box(124, -124, 28, 92, fabric, 13),
  ].join('');
}

export interface LoungeStyle {
  readonly fabric: string;
  readonly shade: string;
  readonly seats: number;
  readonly wall: string;
  readonly extra?: 'table' | 'plant';
}

export function lounge({ fabric, shade, seats, wall, extra }: LoungeStyle): string {
  const gap = 1080 / seats;
  const row = Array.from({ length: seats }, (_, index) =>
    placed(70 + gap * index + gap / 2 - 82, 712, 1.18, armchair(fabric, shade)),
  );
  const table = placed(
    WIDTH / 2 - 60,
    724,
    1,
    box(52, -96, 14, 96, '#8b6a4c'),
    box(-10, -108, 140, 16, '#b98d62', 8),
    shape('M36 -108h28l-4 -34h-20Z', colour.paper),
    disc(94, -120, 11, colour.coral),
  );
  const plant = placed(
    1080,
    716,
    1,
    shape('M0 0h66l8 -66H-8Z', '#d9e2e4'),
    ...[-34, -12, 12, 34].map((lean) =>
      shape(
        `M33 -62Q${33 + lean * 2} -120 ${33 + lean * 2.6} -210Q${33 + lean * 0.4} -150 33 -62Z`,
        '#2f8f6f',
      ),
    ),
  );
  return picture(
    box(0, 0, WIDTH, HEIGHT, wall),
    box(0, 0, WIDTH, 92, '#5d7680', 0, 'opacity="0.22"'),
    ...[150, 450, 750, 1050].map((x) => disc(x, 46, 15, '#ffeebf')),
    seaView(50, 130, 340, 300, 'w1'),
    seaView(430, 130, 340, 300, 'w2'),
    seaView(810, 130, 340, 300, 'w3'),
    box(0, 640, WIDTH, 160, '#5d7680'),
    box(0, 640, WIDTH, 12, '#ffffff', 0, 'opacity="0.35"'),
    ...row,
    extra === 'table' ? table : '',
    extra === 'plant' ? plant : '',
  );
}

export interface CabinStyle {
  readonly berths: number;
  readonly window: boolean;
  readonly blanket: string;
}

function bunk(width: number, blanket: string): string {
  return [
    box(0, -34, width, 34, '#c99f74', 8),
    box(10, -74, width - 20, 46, '#fdfdfb', 14),
    box(width * 0.36, -78, width * 0.6, 50, blanket, 14),
    box(width * 0.36, -78, 26, 50, '#ffffff', 10, 'opacity="0.45"'),
    box(22, -102, width * 0.24, 38, '#ffffff', 16),
  ].join('');
}

function bed(width: number, blanket: string): string {
  return [
    box(-14, -250, 34, 250, '#b3875c', 14),
    `<g transform="scale(1 1.75)">${bunk(width, blanket)}</g>`,
  ].join('');
}

export function cabin({ berths, window, blanket }: CabinStyle): string {
  const twoRows = berths > 2;
  const ladder = line(
    'M470 290V640M520 290V640M470 350h50M470 420h50M470 490h50M470 560h50',
    '#a97e55',
    10,
  );
  return picture(
    gradient('wall', ['#f6efe4', '#e9dccb']),
    box(0, 0, WIDTH, HEIGHT, 'url(#wall)'),
    box(0, 690, WIDTH, 110, '#a58363'),
    box(0, 690, WIDTH, 10, '#ffffff', 0, 'opacity="0.3"'),
    window
      ? box(486, 96, 268, 268, '#d2dadc', 40) + seaView(502, 112, 236, 236, 'port')
      : box(486, 110, 268, 216, '#d3c3ae', 14) +
          box(500, 124, 240, 188, '#8fc5cc', 8) +
          shape('M500 262q60 -60 120 0t120 0v50H500Z', colour.sea),
    disc(150, 150, 60, '#ffe9b0', 'opacity="0.5"'),
    shape('M118 148h64l-14 -40h-36Z', colour.sun),
    disc(1050, 150, 60, '#ffe9b0', 'opacity="0.5"'),
    shape('M1018 148h64l-14 -40h-36Z', colour.sun),
    ...(twoRows
      ? [50, 720].flatMap((x) => [690, 400].map((y) => placed(x, y, 1, bunk(430, blanket))))
      : [50, 720].map((x) => placed(x, 690, 1, bed(430, blanket)))),
    twoRows
      ? ladder
      : box(552, 560, 96, 130, '#c99f74', 10) +
          box(566, 580, 68, 40, '#b3875c', 6) +
          shape('M588 560h24l6 -44h-36Z', '#ffffff') +
          disc(600, 500, 22, '#2f8f6f') +
          disc(584, 510, 14, '#3fa784'),
  );
}

export function carDeck(): string {
  return picture(
    box(0, 0, WIDTH, HEIGHT, '#dfe8ea'),
    shape('M0 0H1200V120L900 200H300L0 120Z', '#c4d3d7'),
    ...[120, 380, 640, 900].map((x) => box(x, 70, 150, 14, '#fffbe6', 7)),
    shape('M330 210H870V470H330Z', '#8fd0dc'),
    shape('M330 380q90 -34 180 0t180 0t180 0V470H330Z', colour.sea),
    box(300, 196, 30, 290, '#93a8ae'),
    box(870, 196, 30, 290, '#93a8ae'),
    shape('M0 800L330 480H870L1200 800Z', '#5e7178'),
    line('M600 490V520M600 560V610M600 660V730', '#ffffff', 12),
    line('M400 490L160 800M800 490L1040 800', colour.sun, 8),
    placed(160, 720, 1.25, car(colour.coral)),
    placed(690, 720, 1.25, car('#f7fafb')),
    placed(460, 560, 0.72, car(colour.sea)),
  );
}
