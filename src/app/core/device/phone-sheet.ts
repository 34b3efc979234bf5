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
  sheet.innerHTML = `
    <form method="dialog">
      <p class="strong">${title}</p>
      ${text ? `<p>${text}</p>` : ''}
      <button class="button" value="confirmed">${confirm}</button>
      <button class="button second">${cancel}</button>
    </form>`;
  document.body.append(sheet);
  sheet.showModal();
  return new Promise((answer) =>
    sheet.addEventListener('close', () => {
      sheet.remove();
      answer(sheet.returnValue === 'confirmed');
    }),
  );
}
