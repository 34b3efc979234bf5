/*
 * Draws boarding cards as a PDF without a PDF library. Each card becomes one string of drawing
 * commands, with its code as a QR pattern of filled squares, and pdf wraps these strings into
 * numbered objects with a table of their positions. The table holds exact offsets, so whatever is
 * added to the file has to go through the same counting.
 */
import { create } from 'qrcode';
import { dayFirst } from '../calendar.ts';
import { nameOf } from '../fleet/ports.ts';
import type { BoardingCard } from './boarding-cards.ts';
import type { Booking } from './booking.ts';

/**
 * In PDF units of 1/72 inch. Heights are counted from the lower edge of the page, so a greater one
 * is further up.
 */
const WIDTH = 420;
const HEIGHT = 595;
const MARGIN = 36;

/** A page for each boarding card, as travellers print it. */
export function passDocument(booking: Booking, cards: readonly BoardingCard[]): ArrayBuffer {
  return pdf(cards.map((card) => passPage(booking, card)));
}

function passPage({ locator }: Booking, { number, code, holder, leg, seat }: BoardingCard): string {
  const { from, to, day, time } = leg.ticket.crossing;
  // A colour holds until the next one is set, so the order matters: the bar, white for the text on
  // it, then a dark tone for all the rest, the code included.
  return [
    '0 0.506 0.576 rg',
    `0 ${HEIGHT - 64} ${WIDTH} 64 re f`,
    '1 1 1 rg',
    text('CORVENNA', 22, HEIGHT - 40),
    '0.086 0.137 0.169 rg',
    text(`${nameOf(from, 'es')} - ${nameOf(to, 'es')}`, 20, HEIGHT - 108),
    text(`${dayFirst(day)}, ${time} h`, 14, HEIGHT - 132),
    text(holder, 14, HEIGHT - 160),
    text(`Reserva ${locator}${seat && `, asiento ${seat}`}`, 12, HEIGHT - 180),
    squares(code, 72, 110, WIDTH - 144),
    text(number, 12, 84),
  ].join('\n');
}

function squares(code: string, left: number, bottom: number, width: number): string {
  const { size, data } = create(code, { errorCorrectionLevel: 'L' }).modules;
  const side = width / size;
  const drawn = Array.from(data, (isDark, index) => {
    if (!isDark) return '';
    // The modules come row by row from the top, while the page counts from the bottom. With 21
    // modules on a width of 276 a side is 13.14, and index 22 is column 1 of row 1: x is 72 +
    // 13.14 = 85.14, y is 110 + 276 - 26.29 = 359.71.
    const x = left + (index % size) * side;
    const y = bottom + width - (Math.floor(index / size) + 1) * side;
    // A little wider than a square, or thin lines show between them.
    return `${x.toFixed(2)} ${y.toFixed(2)} ${(side + 0.1).toFixed(2)} ${(side + 0.1).toFixed(2)} re`;
  });
  return `${drawn.filter(Boolean).join('\n')} f`;
}

function text(words: string, size: number, height: number): string {
  // Parentheses delimit a text in PDF and a backslash escapes, so each of them gets a backslash in
  // front.
  const escaped = words.replace(/[\\()]/g, '\\$&');
  return `BT /F1 ${size} Tf ${MARGIN} ${height} Td (${escaped}) Tj ET`;
}

/** The smallest document that readers open: its pages hold text and squares. */
function pdf(pages: readonly string[]): ArrayBuffer {
  // Objects 1 to 3 are catalogue, page list and font. Then each page is followed by its content:
  // the first are 4 and 5, the second 6 and 7.
  const page = (index: number) => 4 + 2 * index;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, index) => `${page(index)} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica-Bold /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap((content, index) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${WIDTH} ${HEIGHT}] /Resources << /Font << /F1 3 0 R >> >> /Contents ${page(index) + 1} 0 R >>`,
      `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    ]),
  ];
  let file = '%PDF-1.4\n';
  const offsets = objects.map((object, index) => {
    // Taken before the object is added, as the table needs the place where it starts. Each entry
    // must be exactly 20 bytes long, hence the padding and the space before the line break.
    const offset = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  const table = file.length;
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${offsets.join('')}`;
  file += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`;
  // One byte a letter, as the offsets count them.
  return Uint8Array.from(file, (letter) => letter.charCodeAt(0)).buffer;
}
