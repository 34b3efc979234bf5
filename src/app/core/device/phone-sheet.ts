interface PhoneChoice {
  readonly title: string;
  readonly text?: string;
  readonly answers: readonly string[];
  readonly cancel: string;
}

interface PhoneQuestion extends Omit<PhoneChoice, 'answers'> {
  readonly confirm: string;
}

/** Plays a question that a phone asks at the foot of its screen. True when the owner confirms. */
export async function askOnPhoneSheet({ confirm, ...question }: PhoneQuestion): Promise<boolean> {
  return (await chooseOnPhoneSheet({ ...question, answers: [confirm] })) === confirm;
}

/** Gives the answer that the owner chooses, or nothing when they close the sheet. */
export function chooseOnPhoneSheet(choice: PhoneChoice): Promise<string | undefined> {
  const { title, text, answers, cancel } = choice;
  const sheet = document.createElement('dialog');
  sheet.className = 'phone-sheet';
  sheet.ariaLabel = title;
  const form = element('form', { method: 'dialog' });
  // As texts, never as markup: names of travellers and files stand among them.
  form.append(
    element('p', { className: 'strong', textContent: title }),
    ...(text ? [element('p', { textContent: text })] : []),
    ...answers.map((answer) =>
      element('button', { className: 'button', value: answer, textContent: answer }),
    ),
    element('button', { className: 'button second', textContent: cancel }),
  );
  sheet.append(form);
  document.body.append(sheet);
  sheet.showModal();
  return new Promise((chosen) =>
    sheet.addEventListener('close', () => {
      sheet.remove();
      chosen(sheet.returnValue || undefined);
    }),
  );
}

const element = <Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  members: Partial<HTMLElementTagNameMap[Tag]>,
): HTMLElementTagNameMap[Tag] => Object.assign(document.createElement(tag), members);
