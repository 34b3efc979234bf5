/*
 * Describes the meals that can be booked as extras, in the language of the request. The
 * descriptions are kept here under the code of the extra, while the titles come from the fleet's
 * table of extras, so a meal has the same name in both places. One call joins the two and adds the
 * headings of the section.
 */
import { extraOf } from '../fleet/extras.ts';
import { texts, type Texts } from '../languages.ts';
import type { Asking } from './asking.ts';

const sectionName = texts('Comida', 'Menjar', 'Food', 'Repas', 'Pasti');
const sectionTitle = texts(
  'Come a bordo y ahorra',
  'Menja a bord i estalvia',
  'Eat on board and save',
  'Mangez à bord et économisez',
  'Mangia a bordo e risparmia',
);

/** Half and full board are told by the app, since they differ from route to route. */
const descriptions: Readonly<Record<string, Texts>> = {
  COMDE: texts(
    'Bebida caliente, zumo y bollería o tostada.',
    'Beguda calenta, suc i brioixeria o torrada.',
    'A hot drink, juice and a pastry or toast.',
    'Une boisson chaude, un jus et une viennoiserie ou une tartine.',
    'Bevanda calda, succo e brioche o toast.',
  ),
  COMAM: texts(
    'Bocadillo o wrap con agua, refresco, cerveza o vino.',
    'Entrepà o wrap amb aigua, refresc, cervesa o vi.',
    'A sandwich or wrap with water, a soft drink, beer or wine.',
    'Un sandwich ou un wrap avec de l’eau, un soda, une bière ou du vin.',
    'Panino o wrap con acqua, bibita, birra o vino.',
  ),
  COMMN: texts(
    'Un plato a elegir, pan, postre y bebida.',
    'Un plat a triar, pa, postres i beguda.',
    'One dish of your choice, bread, dessert and a drink.',
    'Un plat au choix, du pain, un dessert et une boisson.',
    'Un piatto a scelta, pane, dolce e bevanda.',
  ),
  COMCN: texts(
    'Primero, segundo, pan, postre y bebida en el autoservicio.',
    'Primer, segon, pa, postres i beguda a l’autoservei.',
    'Starter, main course, bread, dessert and a drink at the self-service restaurant.',
    'Entrée, plat, pain, dessert et boisson au self-service.',
    'Primo, secondo, pane, dolce e bevanda al self-service.',
  ),
  COMIN: texts(
    'Pasta o pollo, fruta, agua y una sorpresa.',
    'Pasta o pollastre, fruita, aigua i una sorpresa.',
    'Pasta or chicken, fruit, water and a surprise.',
    'Pâtes ou poulet, fruit, eau et une surprise.',
    'Pasta o pollo, frutta, acqua e una sorpresa.',
  ),
};

/**
 * Walks through the descriptions in the order they are written, which is also the order of the
 * answer. For COMDE in English it takes the name from extraOf and adds the line about a hot drink,
 * juice and a pastry. The name is read straight from the result, so a code added to the
 * descriptions must be one that the table of extras knows. Half and full board have no entry and
 * so do not appear in the list at all.
 */
export function mealDescriptions({ language }: Asking) {
  return {
    sectionName: sectionName[language],
    sectionTitle: sectionTitle[language],
    extras: Object.entries(descriptions).map(([extraCode, description]) => ({
      extraCode,
      extraTitle: extraOf(extraCode).name[language],
      extraDescr: description[language],
    })),
  };
}
