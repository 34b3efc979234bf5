/*
 * Plays a consent service in the browser: it puts a function at window.__tcfapi that takes
 * commands, shows a dialog and tells listeners what was chosen. The answer lives in localStorage,
 * so it outlasts a reload, and each message reads it afresh. Listeners stay registered and hear of
 * the dialog's opening and of every later answer.
 */
import type { Texts } from '../languages.ts';
import type { Switches } from '../switches.ts';

interface Words {
  /** The script is there before the service is. */
  readonly isLate: boolean;
  readonly answer: Switches['consentAnswer'];
  readonly vendor: string;
  readonly question: Texts;
  readonly agree: Texts;
  readonly refuse: Texts;
}

/** Runs in the page, so it may use nothing from outside itself. One answer holds for everything. */
export function playConsentService(words: Words): void {
  type Listener = (choices: object, success: boolean) => void;
  const listeners: Listener[] = [];

  // An answer not yet given counts as a refusal here, since anything but the stored word agreed
  // yields false. The setting 'part' leaves out the vendor section, so callers meet a reply
  // without it.
  const choices = (eventStatus: string) => {
    const agreed = localStorage.getItem('consent-service') === 'agreed';
    if (words.answer === 'no law') return { eventStatus, gdprApplies: false };
    if (words.answer === 'part') return { eventStatus, purpose: { consents: { 1: agreed } } };
    return {
      eventStatus,
      purpose: { consents: { 1: agreed } },
      vendor: { consents: { [words.vendor]: agreed } },
    };
  };

  const ask = () => {
    const language = (localStorage.getItem('lang') ?? 'es') as keyof Texts;
    const notice = document.createElement('dialog');
    notice.style.cssText =
      'box-sizing: border-box; width: calc(100% - 32px); margin: auto auto 16px; padding: 20px; border: 0; border-radius: 14px';
    notice.setAttribute('aria-label', words.question[language]);
    notice.append(words.question[language]);
    for (const answer of ['agree', 'refuse'] as const) {
      const button = document.createElement('button');
      button.className = answer === 'agree' ? 'button' : 'button second';
      button.style.marginTop = '12px';
      button.append(words[answer][language]);
      button.onclick = () => {
        localStorage.setItem('consent-service', answer === 'agree' ? 'agreed' : 'refused');
        notice.remove();
        for (const tell of listeners) tell(choices('useractioncomplete'), true);
      };
      notice.append(button);
    }
    // Escape would otherwise close the dialog with no answer stored.
    notice.oncancel = (event) => event.preventDefault();
    document.body.append(notice);
    notice.showModal();
    for (const tell of listeners) tell(choices('cmpuishown'), true);
  };

  const api = (command: string, _version: number, answer: Listener) => {
    // Callers get neither a reply nor an error, as if the service hung.
    if (words.answer === 'none') return;
    if (command === 'displayConsentUi') {
      if (words.answer !== 'no law') ask();
      return;
    }
    listeners.push(answer);
    answer(choices('tcloaded'), true);
  };
  const begin = () => {
    const page = window as { __tcfapi?: unknown };
    // A function already there is asked, without arguments, for the calls it has queued; they are
    // replayed in order once api has taken its place.
    const standIn = page.__tcfapi as (() => Parameters<typeof api>[]) | undefined;
    page.__tcfapi = api;
    for (const question of standIn?.() ?? []) api(...question);
  };
  if (words.isLate) setTimeout(begin, 500);
  else begin();
}
