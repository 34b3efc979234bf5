import { inject } from 'vitest';
import { type Mishap, mishaps } from './mishaps';
import type { Choice } from './payment-page';
import { DAY, HOUR, MINUTE, Phone } from './phone';
import { type Random, randomOf } from './random';

// People who want something of the company, and don't give up, while everything goes wrong that may: answers are lost,
// the app is closed, a bank takes its time, somebody else changes the same. However it goes, in the end they have what
// they wanted, once, and on the way they were never told anything else than what the company's books say.

/** What somebody wants, again and again. */
export interface Story {
  readonly name: string;
  /** One of each row tells how it begins. */
  readonly ways: readonly (readonly string[])[];
  /** What others may do meanwhile. */
  readonly others: readonly string[];
  /** How many requests one try makes, about. */
  readonly requests: number;
  /** What they do on payment pages, the most usual first. */
  readonly pays?: readonly Choice[];
  begin(phone: Phone, ...ways: readonly string[]): Hero;
}

export interface Hero {
  /** By the names that the story has for them. */
  readonly others: Readonly<Record<string, () => void>>;
  /** Starts the app, and comes to where they try. */
  start(): Promise<void>;
  /** They press the button. True when they are told that they have it, or that it isn't to be had any more. */
  tries(): Promise<boolean>;
  /** Throws where it isn't as they were told. What stands before a colon is the same each time. */
  check(isDone: boolean): void;
}

interface Step {
  readonly does: 'begins' | 'tries' | 'waits' | 'restarts' | 'other';
  readonly how?: string;
  readonly pays?: Choice;
  readonly mishaps?: readonly Mishap[];
}

/** From the command: a sequence to play again, or for how long to play new ones. In the tests, neither. */
declare module 'vitest' {
  interface ProvidedContext {
    chance: { readonly steps?: readonly Step[]; readonly seconds?: number } | null;
  }
}

/** As many as pass in a few seconds. */
const SEEDS = 60;

const waits: Readonly<Record<string, number>> = {
  '10 minutes': 10 * MINUTE,
  '40 minutes': 40 * MINUTE,
  '5 hours': 5 * HOUR,
  '2 days': 2 * DAY,
};

function stepsOf({ ways, others, requests, pays }: Story, random: Random): readonly Step[] {
  const mishap = (): Mishap => {
    const what = random.of(Object.keys(mishaps) as Mishap['what'][]);
    const by = what.startsWith('other') ? random.of(others) : undefined;
    return { at: random.below(requests), what, by };
  };
  const steps = Array.from({ length: 1 + random.below(4) }, (_one, index): Step => {
    const does = index
      ? random.of(['tries', 'tries', 'waits', 'restarts', 'other'] as const)
      : 'tries';
    if (does === 'waits') return { does, how: random.of(Object.keys(waits)) };
    if (does === 'other') return { does, how: random.of(others) };
    if (does === 'restarts') return { does };
    return {
      does,
      pays: pays && random.of(pays),
      mishaps: Array.from({ length: random.of([0, 1, 1, 2]) }, mishap),
    };
  });
  return [{ does: 'begins', how: ways.map((row) => random.of(row)).join(', ') }, ...steps];
}

/** What went wrong, if anything, and all that had happened by then. */
async function play(
  story: Story,
  steps: readonly Step[],
): Promise<{ wrong?: string; log: string }> {
  localStorage.clear();
  const quiet = (['log', 'info', 'warn', 'error'] as const).map((name) =>
    vi.spyOn(console, name).mockReturnValue(undefined),
  );
  vi.useFakeTimers({
    toFake: [
      ...(['Date', 'performance', 'setTimeout', 'clearTimeout', 'setInterval'] as const),
      ...(['clearInterval', 'requestAnimationFrame', 'cancelAnimationFrame'] as const),
    ],
    now: new Date('2027-03-01T09:00:00Z'),
  });
  const phone = new Phone();
  let wrong: string | undefined;
  try {
    await live(phone, story, steps);
  } catch (error) {
    const { message, stack = '' } = error as Error;
    wrong = message;
    phone.log.push(stack);
  } finally {
    phone.endApp();
    vi.useRealTimers();
    vi.unstubAllGlobals();
    for (const one of quiet) one.mockRestore();
  }
  return { wrong, log: phone.log.join('\n') };
}

async function live(phone: Phone, story: Story, [first, ...steps]: readonly Step[]): Promise<void> {
  const hero = story.begin(phone, ...first.how!.split(', '));
  phone.others = hero.others;
  const tries = async ({ mishaps, pays }: Partial<Step> = {}) => {
    phone.prepare();
    if (phone.hasEnded) await hero.start();
    phone.prepare(mishaps, pays);
    const isDone = await hero.tries();
    hero.check(isDone);
    if (phone.pages > 1) throw new Error('led to a second payment page');
    return isDone;
  };
  await hero.start();
  for (const step of steps) {
    phone.log.push(textOf(step));
    if (step.does === 'waits') await phone.wait(waits[step.how!]);
    else if (step.does === 'other') phone.letOther(step.how!);
    else if (step.does === 'restarts') phone.endApp();
    else if (await tries(step)) return;
  }
  phone.log.push('nothing disturbs them any more');
  for (const pause of [10 * MINUTE, 40 * MINUTE, 26 * HOUR, MINUTE, MINUTE]) {
    await phone.wait(pause);
    if (await tries()) return;
  }
  if (!phone.isLeftToCompany) throw new Error('never gets it');
}

function textOf({ does, how, pays, mishaps = [] }: Step): string {
  const told = mishaps.map(({ at, what, by = '' }) => `#${at} ${what} ${by}`.trim());
  return [does, how, pays && `(${pays})`, ...told].filter(Boolean).join(' ');
}

/** Without what can be left out, as long as the same goes wrong. */
async function shortest(
  story: Story,
  steps: readonly Step[],
  kind: string,
): Promise<readonly Step[]> {
  const without = <T>(list: readonly T[], index: number) => list.filter((_one, at) => at !== index);
  const shorter = steps.flatMap((step, index) => {
    const instead = (change: Partial<Step>) =>
      steps.map((one) => (one === step ? { ...one, ...change } : one));
    const { mishaps = [], pays } = step;
    return [
      ...(index ? [without(steps, index)] : []),
      ...mishaps.map((_one, at) => instead({ mishaps: without(mishaps, at) })),
      ...(pays && pays !== story.pays![0] ? [instead({ pays: story.pays![0] })] : []),
    ];
  });
  for (const candidate of shorter) {
    const { wrong } = await play(story, candidate);
    if (kindOf(wrong) === kind) return shortest(story, candidate, kind);
  }
  return steps;
}

const kindOf = (wrong = '') => wrong.split(':')[0];

/** A test of some lives with their mishaps, always the same, or whatever the command asks for. */
export function leaveToChance(story: Story): void {
  const { steps, seconds = 0 } = inject('chance') ?? {};
  const tell = console.log.bind(console);
  const again = async (played: readonly Step[]) => {
    const { wrong = 'fine', log } = await play(story, played);
    tell(`${log}\n=> ${wrong}\n${story.name} '${JSON.stringify(played)}'`);
  };
  const test = async () => {
    if (steps) return again(steps);
    const from = seconds && Date.now();
    const failures: Record<string, number> = {};
    let runs = 0;
    for (; seconds ? Date.now() < from + seconds * 1000 : runs < SEEDS; runs++) {
      const tried = stepsOf(story, randomOf(from + runs));
      const { wrong } = await play(story, tried);
      if (!wrong) continue;
      const kind = kindOf(wrong);
      failures[kind] = (failures[kind] ?? 0) + 1;
      // The others are mostly the same.
      if (failures[kind] <= 5) await again(await shortest(story, tried, kind));
    }
    if (seconds) tell(`${story.name}: ${runs} played`);
    expect(failures).toEqual({});
  };
  it(story.name, { timeout: DAY }, test);
}
