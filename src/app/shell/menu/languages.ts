/** The languages of the app, in the order of the menu, with the keys of their names. */
export const languages = [
  { code: 'es', name: 'BURGER_MENU.SCREENS.LANG.TEXT_1' },
  { code: 'ca', name: 'BURGER_MENU.SCREENS.LANG.TEXT_2' },
  { code: 'fr', name: 'BURGER_MENU.SCREENS.LANG.TEXT_3' },
  { code: 'en', name: 'BURGER_MENU.SCREENS.LANG.TEXT_4' },
  { code: 'it', name: 'BURGER_MENU.SCREENS.LANG.TEXT_5' },
] as const;

export function flagOf(language: string | null): string | null {
  return language && `assets/icons/corvenna-banderas-${language.toUpperCase()}.svg`;
}
