import type { CheckinPassenger, CheckinWebData } from '../../src/app/booking/check-in/check-in.ts';
import type { PlannedSeat } from './check-in.ts';

export interface SeatQuestion {
  readonly legs: readonly {
    readonly title: string;
    readonly travellers: readonly Pick<CheckinPassenger, 'name' | 'baby'>[];
    readonly seats: readonly PlannedSeat[];
  }[];
  /** Without a seat of one's own. */
  readonly anywhere: string;
  readonly confirm: string;
  readonly next: string;
}

/** Runs in the page, so it may use nothing from outside itself. The app reads what it leaves. */
export function playSeatChoice({ legs, anywhere, confirm, next }: SeatQuestion): void {
  const element = <Tag extends keyof HTMLElementTagNameMap>(tag: Tag, text = '') =>
    Object.assign(document.createElement(tag), { textContent: text });
  const main = document.querySelector('main')!;

  const choices = legs.map(({ title, travellers, seats }) => {
    const chosen: (PlannedSeat | undefined)[] = travellers.map(() => undefined);
    let current = 0;
    const people = element('div');
    const plan = element('div');
    plan.className = 'plan';

    const draw = () => {
      people.replaceChildren(
        ...travellers.map(({ name }, index) => {
          const button = element('button', `${name}: ${chosen[index]?.number ?? anywhere}`);
          button.ariaPressed = String(index === current);
          button.onclick = () => {
            current = index;
            draw();
          };
          return button;
        }),
      );
      plan.replaceChildren(
        ...seats.map((seat) => {
          const button = element('button', `${seat.number}\n${seat.price}\u00A0€`);
          button.disabled = seat.isTaken || chosen.some((one, i) => one === seat && i !== current);
          button.ariaPressed = String(chosen[current] === seat);
          button.onclick = () => {
            chosen[current] = chosen[current] === seat ? undefined : seat;
            if (chosen[current] && current < travellers.length - 1) current++;
            draw();
          };
          return button;
        }),
      );
    };
    draw();
    main.append(element('h2', title), people, plan);
    return { travellers, chosen };
  });

  const done = element('button', confirm);
  done.className = 'done';
  done.onclick = async () => {
    // The app books seats. Who wants none has checked in here.
    const seatless = choices.map(({ chosen }) => chosen.every((seat) => !seat));
    await fetch(location.href, { method: 'POST', body: JSON.stringify(seatless) });
    const places = choices.map(({ travellers, chosen }): CheckinWebData => ({
      passengers: travellers.map((traveller, index) => ({
        ...traveller,
        selectedSeat: chosen[index]?.number ?? 'LOBBY',
        type: chosen[index]?.place ?? 'sin.seleccion',
        amount: chosen[index]?.price ?? 0,
      })),
    }));
    sessionStorage.setItem('DATA_OUT', JSON.stringify(places));
    location.assign(next);
  };
  main.append(done);
}
