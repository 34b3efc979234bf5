interface PhoneQuestion {
  readonly title: string;
  readonly text?: string;
  readonly confirm: string;
  readonly cancel: string;
}

/** Plays a question that a phone asks at the foot of its screen. True when the owner confirms. */
export function askOnPhoneSheet({ title, text, confirm, cancel }: PhoneQuestion): Promise<boolean> {
  const sheet = document.createElement('dialog');
  sheet.className = 'phone-sheet';
  sheet.ariaLabel = title;
  const form = element('form', { method: 'dialog' });
  // As texts, never as markup: names of travellers and files stand among them.
  form.append(
    element('p', { className: 'strong', textContent: title }),
    ...(text ? [element('p', { textContent: text })] : []),
    element('button', { className: 'button', value: 'confirmed', textContent: confirm }),
    element('button', { className: 'button second', textContent: cancel }),
  );
  sheet.append(form);
  document.body.append(sheet);
  sheet.showModal();
  return new Promise((answer) =>
    sheet.addEventListener('close', () => {
      sheet.remove();
      answer(sheet.returnValue === 'confirmed');
    }),
  );
}

const element = <Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  members: Partial<HTMLElementTagNameMap[Tag]>,
): HTMLElementTagNameMap[Tag] => Object.assign(document.createElement(tag), members);
