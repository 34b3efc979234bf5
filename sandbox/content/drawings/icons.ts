import { colour, known } from './paper.ts';

/** Small line icons of the contents, drawn like those of the app. */
const icons: Readonly<Record<string, string>> = {
  vehicle:
    'M4 16.5v-4l2-5.2c.3-.8 1-1.3 1.8-1.3h8.4c.8 0 1.5.5 1.8 1.3l2 5.2v4M3.5 12.5h17v5h-17zM5.5 17.5V19M18.5 17.5V19M7 15h.5M16.5 15h.5',
  clock: 'M12 20.5a8.5 8.5 0 1 0 0-17 8.5 8.5 0 0 0 0 17ZM12 7v5l3 2',
  pet: 'M8 13.5c1-1.6 2.3-2.5 4-2.5s3 .9 4 2.5 1.8 2.2 1.8 3.7c0 1.3-1 2.3-2.3 2.3-1.2 0-2.1-.7-3.5-.7s-2.3.7-3.5.7c-1.3 0-2.3-1-2.3-2.3 0-1.5.8-2.1 1.8-3.7ZM5 10.5v.5M9 6v.5M15 6v.5M19 10.5v.5',
  safety:
    'M12 20.5a8.5 8.5 0 1 0 0-17 8.5 8.5 0 0 0 0 17ZM12 15.5a3.5 3.5 0 1 0 0-7 3.5 3.5 0 0 0 0 7ZM6 6l3.5 3.5M18 6l-3.5 3.5M6 18l3.5-3.5M18 18l-3.5-3.5',
  office:
    'M12 21s6.5-5.6 6.5-11a6.5 6.5 0 1 0-13 0c0 5.4 6.5 11 6.5 11ZM12 12.5a2.5 2.5 0 1 0 0-5 2.5 2.5 0 0 0 0 5Z',
};

export function icon(name: string): string | undefined {
  const path = known(icons, name);
  return (
    path &&
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" width="24" height="24"><path d="${path}" fill="none" stroke="${colour.sea}" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"/></svg>`
  );
}
