export interface HeaderOptions {
  /** A page that names any button switches off all the others. */
  readonly buttons?: HeaderButtons;
  /** False puts the logo at the start of the bar, where titles always stand. */
  readonly centerTitle?: boolean;
  /** Without a title the bar shows the company's logo. */
  readonly title?: string;
  readonly theme?: HeaderTheme;
  /** Going back is reported, and left to the page. */
  readonly disabledBackNavigation?: boolean;
}

export interface HeaderButtons {
  readonly close?: boolean;
  readonly back?: boolean;
  readonly menu?: boolean;
  /** Accepted; there is nothing to show for it. */
  readonly notifications?: boolean;
  readonly chat?: boolean;
  readonly plus?: boolean;
}

export const HeaderTheme = { white: 'white', green: 'green', transparent: 'transparent' } as const;
export type HeaderTheme = (typeof HeaderTheme)[keyof typeof HeaderTheme];

/** What the header reports. */
export const HeaderButton = {
  back: 0,
  close: 1,
  menu: 2,
  notification: 3,
  chat: 4,
  plus: 5,
} as const;
export type HeaderButton = (typeof HeaderButton)[keyof typeof HeaderButton];

export const defaultHeaderOptions: HeaderOptions = {
  buttons: { notifications: true, chat: true },
  centerTitle: true,
  theme: HeaderTheme.green,
};

/** For a page that leads back by itself, whichever of both buttons was pressed. */
export const backAndClose: HeaderOptions = {
  buttons: { back: true, close: true },
  disabledBackNavigation: true,
};
