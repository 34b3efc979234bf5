/*
 * Draws small SVG scenes out of string fragments and wraps the chosen one into a complete picture.
 * The helpers for wheels, people, plates, cups and the like return markup that the entries of the
 * table join, and the later fragment covers the earlier one, so the order of the parts is the
 * order of depth. Scenes are drawn around the point 0,0, and the two exported functions move and
 * enlarge them to fit the sheet. A name goes in, its entry is called, and the markup comes back
 * through picture.
 */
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

/**
 * Centred on x at height 0, so whoever draws it moves it down with placed. The spokes end 70 from
 * the hub, under the 12 wide rim of radius 74; the slanting ones go 50 each way, which gives about
 * 70.7.
 */
const wheel = (x: number) =>
  disc(x, 0, 74, 'none', `stroke="${colour.navy}" stroke-width="12"`) +
  line(
    `M${x - 70} 0H${x + 70}M${x} -70V70M${x - 50} -50L${x + 50} 50M${x + 50} -50L${x - 50} 50`,
    '#9fb2b9',
    3,
  ) +
  disc(x, 0, 10, colour.navy);

/**
 * Shoulders, neck, head and hair lie on each other in this order. The neck runs from 18 to 60 and
 * so bridges the head, which ends at 36, and the shirt, which starts at 44. Put the hair before
 * the head and the disc would cover much of it.
 */
const person = (x: number, y: number, size: number, skin: string, shirt: string, hair: string) =>
  placed(
    x,
    y,
    size,
    shape('M-84 150Q-84 44 0 44T84 150Z', shirt),
    box(-16, 18, 32, 42, skin, 14),
    disc(0, -14, 50, skin),
    shape('M-52 -12Q-58 -72 0 -72T52 -12Q34 -44 0 -42T-52 -12Z', hair),
  );

/**
 * The food goes in after the plate and before the cutlery, so it lies on the china. It is not
 * moved or scaled here: callers give coordinates around the middle of the plate and keep between
 * the fork and knife at -300 and 300.
 */
const plate = (...food: string[]) =>
  [
    '<ellipse cx="0" cy="86" rx="236" ry="40" fill="#00323b" opacity="0.12"/>',
    '<ellipse cx="0" cy="56" rx="230" ry="62" fill="#ffffff"/>',
    '<ellipse cx="0" cy="48" rx="166" ry="40" fill="#eef3f4"/>',
    ...food,
    line('M-300 -90V90M-318 -90V-40Q-318 -18 -300 -18T-282 -40V-90', '#8da0a7', 11),
    line('M300 90V-90Q334 -60 322 0H300', '#8da0a7', 11),
  ].join('');

/**
 * The body comes after the saucer to stand on it, and the rim and the drink come after the body to
 * close its top. The steam starts above the rim, at -112, and is moved and scaled along with the
 * cup.
 */
const cup = (x: number, y: number, size: number) =>
  placed(
    x,
    y,
    size,
    '<ellipse cx="0" cy="112" rx="170" ry="26" fill="#ffffff"/>',
    shape('M-110 -70H110Q108 96 0 104T-110 -70Z', colour.paper),
    '<ellipse cx="0" cy="-70" rx="110" ry="24" fill="#e5ecee"/><ellipse cx="0" cy="-67" rx="94" ry="17" fill="#6b4226"/>',
    line('M112 -40Q176 -44 168 8T96 42', colour.paper, 20),
    line(
      'M-30 -112q-18 -26 0 -50t0 -50M30 -112q-18 -26 0 -50t0 -50',
      '#ffffff',
      9,
      'opacity="0.8"',
    ),
  );

/**
 * The ridges start and end inside the outline and are painted after it, so a change to the curve
 * of the body has to be followed in the second path too.
 */
const croissant = (x: number, y: number, size: number) =>
  placed(
    x,
    y,
    size,
    shape(
      'M-120 40Q-120 -50 0 -62T120 40Q96 54 78 30Q40 -6 0 -4T-78 30Q-96 54 -120 40Z',
      '#d99a4e',
    ),
    line(
      'M-62 -40Q-52 -10 -60 10M-22 -58Q-14 -26 -20 -4M24 -58Q18 -26 22 -4M64 -40Q52 -10 60 10',
      '#b87430',
      7,
    ),
  );

/**
 * Height and size are fixed, as only the place on the table and the drink differ. The drink starts
 * at -90, below the brim at -130, and is 3 narrower on each side at its top, which leaves an edge
 * of glass around it.
 */
const glass = (x: number, fill: string) =>
  placed(
    x,
    30,
    1,
    shape('M-34 -130H34L26 20H-26Z', '#ffffff', 'opacity="0.65"'),
    shape('M-31 -90H31L25 14H-25Z', fill),
  );

/** Things on a table, one for each name that the company's contents use. */
const things: Readonly<Record<string, () => string>> = {
  coffee: () => cup(-70, 0, 1.15) + croissant(190, 96, 0.9),
  // The arcs of radius 38 run from -38 to 38 on both short sides and bend inwards, which cuts the
  // two round notches out of the paper. The whole card is turned by the group, so the parts inside
  // keep straight coordinates.
  ticket: () =>
    `<g transform="rotate(-9)">${[
      shape(
        'M-260 -120H260V-38A38 38 0 0 0 260 38V120H-260V38A38 38 0 0 0 -260 -38Z',
        colour.paper,
      ),
      line('M110 -104V104', '#b9c6cb', 6, 'stroke-dasharray="4 18"'),
      shape('M-210 26h190l-26 46h-140Z', colour.sea),
      box(-176, -4, 118, 30, colour.deep, 5),
      box(-150, -30, 34, 28, colour.coral, 4),
      line('M-224 88q22 -16 44 0t44 0t44 0t44 0t44 0', colour.sea, 8),
      box(146, -62, 78, 78, colour.navy, 6),
      box(160, -48, 22, 22, colour.paper),
      box(190, -20, 22, 22, colour.paper),
      box(146, 40, 78, 12, '#b9c6cb', 6),
    ].join('')}</g>`,
  // The ears come before the head and the collar after it: the head hides the roots of the ears,
  // and the collar lies over the chin.
  pet: () =>
    [
      shape('M-150 150Q-160 -6 -70 -30H70Q160 -6 150 150Z', '#c98a4f'),
      shape('M-60 150Q-62 40 0 34T60 150Z', '#f4dfc4'),
      shape(
        'M-104 -150Q-170 -150 -158 -30Q-140 0 -104 -40ZM104 -150Q170 -150 158 -30Q140 0 104 -40Z',
        '#8f5a2c',
      ),
      '<ellipse cx="0" cy="-84" rx="116" ry="104" fill="#d79a5e"/><ellipse cx="0" cy="-44" rx="58" ry="48" fill="#f7e7d1"/>',
      disc(-42, -104, 12, '#22323a'),
      disc(42, -104, 12, '#22323a'),
      '<ellipse cx="0" cy="-66" rx="20" ry="14" fill="#22323a"/>',
      line('M0 -52V-34M0 -34Q-20 -14 -34 -30M0 -34Q20 -14 34 -30', '#22323a', 6),
      box(-76, 4, 152, 24, colour.coral, 12),
      disc(0, 34, 17, colour.sun),
    ].join(''),
  // The frame ends at -150 and 150 on height 0, exactly at the hubs of the two wheels. Move a
  // wheel and the frame path has to move with it.
  bicycle: () =>
    placed(
      0,
      70,
      1.15,
      wheel(-150),
      wheel(150),
      line(
        'M-150 0L-70 -130H92L0 0ZM-70 -130L0 0M92 -130L150 0M92 -130L80 -176H124',
        colour.coral,
        14,
      ),
      line('M-78 -130L-90 -164M-118 -166H-62', colour.navy, 14),
      box(62, -172, 96, 62, '#c9965c', 10),
      disc(92, -184, 20, colour.sun),
      disc(128, -188, 18, colour.blush),
    ),
  // The sand is four waves of 140, together the 560 of the tank, and its lower corners bend over
  // the last 30 to match the rounding of the box. The bubbles are triples of x, y and radius,
  // drawn as outlines without a fill.
  aquarium: () =>
    [
      box(-280, -170, 560, 330, '#0b7f93', 30),
      shape(
        'M-280 120q70 -40 140 0t140 0t140 0t140 0V130Q280 160 250 160H-250Q-280 160 -280 130Z',
        '#e7cf9c',
      ),
      shape('M-40 -20Q40 -92 130 -20Q40 52 -40 -20ZM130 -20L190 -70V30Z', colour.sun),
      disc(-2, -32, 9, colour.navy),
      shape('M-210 -84Q-160 -126 -104 -84Q-160 -42 -210 -84ZM-104 -84L-70 -112V-56Z', colour.coral),
      disc(-186, -90, 6, colour.paper),
      line(
        'M-200 120Q-180 60 -204 10M-160 124Q-180 80 -150 40M210 122Q190 70 216 30',
        '#3fa784',
        14,
      ),
      ...[
        [-30, -120, 12],
        [6, -140, 8],
        [200, -110, 10],
      ].map(([x, y, radius]) => disc(x, y, radius, 'none', 'stroke="#d6eef1" stroke-width="5"')),
    ].join(''),
  books: () =>
    [
      box(-210, 80, 420, 62, colour.sea, 10),
      box(-180, 22, 380, 58, colour.coral, 10),
      box(-196, -30, 360, 52, colour.navy, 10),
      line('M-170 98V124M-140 40V62M-156 -14V8', '#ffffff', 8, 'opacity="0.7"'),
      shape(
        'M-140 -36Q-60 -76 0 -40Q60 -76 140 -36V-150Q60 -186 0 -150Q-60 -186 -140 -150Z',
        colour.paper,
      ),
      line(
        'M0 -40V-150M-110 -132Q-60 -154 -24 -138M-110 -100Q-60 -122 -24 -106M110 -132Q60 -154 24 -138M110 -100Q60 -122 24 -106',
        '#9fb2b9',
        6,
      ),
    ].join(''),
  car: () => placed(-290, 110, 1.9, car(colour.coral)),
  // Three columns times three rows give nine windows. Each sill is 72 wide under a window of 60
  // and starts 6 further left, so it juts out equally on both sides. The lowest sills end at 72,
  // clear of the door that starts at 84.
  hotel: () =>
    [
      box(-170, -170, 340, 320, colour.paper, 10),
      ...[-130, -50, 30].flatMap((x) =>
        [-136, -60, 16].map(
          (y) => box(x + 10, y, 60, 48, '#8fd0dc', 6) + box(x + 4, y + 48, 72, 8, colour.coral, 4),
        ),
      ),
      box(-34, 84, 68, 66, colour.deep, 8),
      line(
        'M-250 150Q-236 40 -246 -40M-246 -40Q-310 -50 -330 -10M-246 -40Q-190 -70 -174 -26M-246 -40Q-250 -100 -300 -100M-246 -40Q-220 -104 -180 -104',
        '#2f8f6f',
        16,
      ),
      line('M-290 154H290', '#c9bba5', 12),
    ].join(''),
  // The water comes last and lets 30 percent through, so the feet of both boards seem to stand in
  // it.
  surf: () =>
    [
      `<g transform="rotate(14)">${shape('M-40 170Q-90 -40 -40 -200Q10 -40 -40 170Z', colour.sun)}${line('M-40 150V-170', colour.coral, 8)}</g>`,
      `<g transform="rotate(-10)">${shape('M80 170Q30 -40 80 -200Q130 -40 80 170Z', colour.paper)}${shape('M48 -40h64v34H48Z', colour.sea)}</g>`,
      shape('M-280 150q70 -40 140 0t140 0t140 0t140 0v30H-280Z', '#ffffff', 'opacity="0.7"'),
    ].join(''),
  // The middle one is larger and comes last, so that it stands in front: its shoulders reach about
  // 99 to each side, while those of the others begin at 66 from the centre.
  friends: () =>
    person(-150, 10, 1, '#c98f68', colour.sun, '#3a2a22') +
    person(150, 10, 1, '#f0c9a8', colour.sea, '#8a4b24') +
    person(0, 20, 1.18, '#e2ac84', colour.coral, '#22323a'),
  profile: () =>
    box(-250, -150, 500, 300, colour.paper, 26) +
    person(-130, 0, 0.72, '#e2ac84', colour.sea, '#4a2f22') +
    box(0, -80, 200, 26, colour.sea, 13) +
    box(0, -26, 160, 18, '#cfd9dc', 9) +
    box(0, 14, 190, 18, '#cfd9dc', 9) +
    box(0, 54, 120, 18, '#cfd9dc', 9),
  // The name card must differ from ground, the gradient that stillLife puts into the same picture,
  // because url(#...) looks ids up in the whole document. The wave is four times 135 wide, and its
  // lower corners repeat the card's radius of 34.
  club: () =>
    `<g transform="rotate(-7)">${[
      gradient('card', [colour.sea, colour.night], 'x2="1" y2="1"'),
      box(-270, -165, 540, 330, 'url(#card)', 34),
      shape(
        'M-270 70q68 -50 135 0t135 0t135 0t135 0v61q0 34 -34 34H-236q-34 0 -34 -34Z',
        '#ffffff',
        'opacity="0.14"',
      ),
      `<text x="-226" y="-92" font-size="46" font-weight="800" fill="#ffffff">Corvenna Club</text>`,
      disc(196, 96, 40, colour.sun),
      line('M178 100q9 -12 18 0t18 0', colour.deep, 8),
      box(-226, 92, 190, 20, '#ffffff', 10, 'opacity="0.6"'),
    ].join('')}</g>`,
  // Nine bars stand 45 apart, from -186 to 174, and the posts come after them to cover the ends of
  // the frame.
  cot: () =>
    [
      box(-210, -60, 420, 190, '#e7c79c', 14),
      box(-190, -40, 380, 150, '#fff9ee', 8),
      ...Array.from({ length: 9 }, (_, index) =>
        box(-186 + index * 45, -60, 12, 186, '#d0a873', 6),
      ),
      box(-230, -150, 22, 300, '#c1935c', 10),
      box(208, -150, 22, 300, '#c1935c', 10),
      line('M0 -210V-150M-70 -150H70M-70 -150V-118M0 -150V-104M70 -150V-118', '#8da0a7', 6),
      disc(-70, -106, 16, colour.coral),
      disc(0, -92, 16, colour.sun),
      disc(70, -106, 16, colour.sea),
    ].join(''),
  // One mark is drawn at the top and turned about 0,-10, the middle of the face, by 30 degrees for
  // each hour: hour 3 turns by 90. The remainder of 3 is 0 for hours 0, 3, 6 and 9, which get the
  // long mark of 30 instead of 16. The hands show four o'clock.
  late: () =>
    [
      disc(0, -10, 170, colour.paper),
      disc(0, -10, 170, 'none', `stroke="${colour.sea}" stroke-width="18"`),
      ...Array.from(
        { length: 12 },
        (_, hour) =>
          `<g transform="rotate(${hour * 30} 0 -10)">${box(-4, -158, 8, hour % 3 ? 16 : 30, colour.navy, 4)}</g>`,
      ),
      line('M0 -10V-104M0 -10L66 28', colour.coral, 14),
      disc(0, -10, 13, colour.navy),
    ].join(''),
  parking: () =>
    box(-12, 100, 24, 110, '#8da0a7') +
    box(-150, -180, 300, 300, colour.sea, 44) +
    `<text x="0" y="58" font-size="250" font-weight="800" text-anchor="middle" fill="#ffffff">P</text>`,
  // The croissant is handed to the plate and so lies under the cutlery, while cup and glass are
  // added afterwards and stand in front.
  breakfast: () => plate(croissant(-50, 30, 0.9)) + cup(150, -60, 0.5) + glass(-190, '#ffb347'),
  dish: () =>
    plate(
      shape('M-130 44Q-120 -44 -10 -40T120 44Z', '#f0c46d'),
      ...[
        [-80, 10],
        [-40, -14],
        [10, -8],
        [54, 12],
        [-12, 22],
        [88, 28],
      ].map(([x, y], index) => disc(x, y, 13, index % 2 ? colour.coral : '#3fa784')),
    ),
  pasta: () =>
    plate(
      line(
        'M-110 36Q-60 -40 0 20T110 30M-90 10Q-20 -60 60 6T100 10M-60 40Q0 -20 70 40',
        '#f2cc7c',
        15,
      ),
      disc(-16, -2, 20, colour.coral),
      disc(34, 10, 17, colour.coral),
      disc(6, -24, 11, '#3fa784'),
    ),
  // Each layer starts 2 above the end of the one before, such as the cheese at 10 under meat that
  // ends at 12, so no gap shows between them.
  burger: () =>
    plate(
      shape('M-110 -30Q-104 -120 0 -120T110 -30Z', '#d8944a'),
      box(-118, -32, 236, 18, '#59a96a', 9),
      box(-110, -16, 220, 28, '#6f3f25', 12),
      box(-116, 10, 232, 14, colour.sun, 6),
      box(-108, 22, 216, 36, '#d8944a', 16),
    ),
  // The remainder of 3 repeats the three greens in turn: the fourth leaf, index 3, has the first
  // one again. The slices follow the leaves to lie on top.
  salad: () =>
    plate(
      ...[
        [-90, 24],
        [-50, -6],
        [0, -20],
        [50, -4],
        [90, 24],
        [0, 24],
        [-44, 32],
        [46, 34],
      ].map(([x, y], index) => disc(x, y, 32, ['#3fa784', '#7cc06a', '#2f8f6f'][index % 3])),
      disc(-30, 2, 14, colour.coral),
      disc(36, 10, 14, colour.coral),
      disc(4, -8, 12, colour.sun),
    ),
  sandwich: () =>
    plate(
      shape('M-140 46L0 -74L140 46Z', '#efcf98'),
      box(-132, 34, 264, 14, '#59a96a', 7),
      box(-126, 46, 252, 14, colour.coral, 7),
      box(-136, 56, 272, 18, '#dcb273', 8),
    ),
  island: () =>
    [
      shape('M-280 90Q-200 -60 -70 -30Q-10 -120 90 -60Q210 -70 280 90Z', '#6fae8b'),
      shape('M-280 90Q0 60 280 90Q0 130 -280 90Z', '#f0dcae'),
      line(
        'M40 -50Q54 -120 40 -170M40 -170Q0 -186 -24 -160M40 -170Q80 -190 106 -160M40 -170Q30 -210 0 -212M40 -170Q56 -212 88 -210',
        '#2f7a5f',
        13,
      ),
      line('M-240 140q30 -18 60 0t60 0t60 0t60 0t60 0t60 0t60 0', '#ffffff', 9, 'opacity="0.8"'),
    ].join(''),
  // The coloured hull is painted over the pale one and starts 42 lower, which leaves a pale strip
  // along the top. The nine windows are 37 apart, from -186 to 110, and fit on the lower deck.
  ferry: () =>
    [
      shape('M-270 20H270L214 110H-220Q-266 96 -270 20Z', colour.paper),
      shape('M-256 62H244L214 110H-220Q-250 100 -256 62Z', colour.sea),
      box(-210, -40, 370, 60, '#ffffff', 10),
      box(-160, -90, 270, 50, '#f2f6f7', 10),
      ...Array.from({ length: 9 }, (_, index) =>
        box(-186 + index * 37, -22, 22, 22, colour.deep, 5),
      ),
      shape('M-110 -90l10 -62h60l10 62Z', colour.coral),
      line('M-300 126q30 -18 60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0t60 0', '#ffffff', 10),
    ].join(''),
};

/**
 * Pairs of a light and a strong colour, from one corner of the ground to the other. stillLife
 * divides by the length, so pairs may be added, but that gives many things another ground.
 */
const grounds: readonly (readonly [string, string])[] = [
  ['#bfe4ea', '#5cb7c4'],
  ['#ffe3d6', '#f4a98f'],
  ['#ffeec6', '#ffcf70'],
  ['#cfe9dc', '#7fc0a2'],
];

/**
 * Looks the name up among the table's own keys, so an unknown one, or one like toString that
 * objects inherit, gives undefined and never gets called.
 */
export function stillLife(thing: string): string | undefined {
  // The place in the table also picks the ground: aquarium has index 4, and 4 % 4 is 0, so it
  // shares the first pair with coffee. A new thing put in the middle changes the colours of those
  // after it; at the end it changes none.
  const index = Object.keys(things).indexOf(thing);
  if (index < 0) return undefined;
  const [light, strong] = grounds[index % grounds.length];
  return picture(
    gradient('ground', [light, strong], 'x2="1" y2="1"'),
    box(0, 0, WIDTH, HEIGHT, 'url(#ground)'),
    disc(WIDTH / 2, HEIGHT / 2, 330, '#ffffff', 'opacity="0.28"'),
    disc(WIDTH / 2, HEIGHT / 2, 250, '#ffffff', 'opacity="0.25"'),
    placed(WIDTH / 2, HEIGHT / 2, 1.1, things[thing]()),
  );
}

/** Without a ground, as the marks of others come. */
export function emblem(thing: string): string {
  // Calls the entry at once, so the name must be one that the table has; unlike stillLife it has
  // no answer for others. The drawing sits at 60 percent of the height and is larger than there,
  // 1.7 against 1.1.
  return picture(placed(WIDTH / 2, HEIGHT * 0.6, 1.7, things[thing]()));
}
