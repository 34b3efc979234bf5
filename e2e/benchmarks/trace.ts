/** What passes from a tap, or an answer, to what is drawn then. All are milliseconds. */
export interface Lapse {
  readonly time: number;
  /** Of the processor, for the page: a busy machine changes it less than the time. */
  readonly work: number;
  /** Meanwhile the page answers nothing. */
  readonly longestTask: number;
}

/** What the browser is asked to write down: measures and tasks. */
export const traced = ['blink.user_timing', 'disabled-by-default-devtools.timeline'];

interface TraceEvent {
  readonly name: string;
  readonly cat: string;
  /** "b" and "e" begin and end a measure, "n" is one that takes no time. */
  readonly ph: string;
  readonly pid: number;
  readonly tid: number;
  /** Microseconds; `tdur` are those of the processor, if any. */
  readonly ts: number;
  readonly dur: number;
  readonly tdur?: number;
}

/** By the names that the page has given them with `performance.measure()`. */
export function lapsesIn(trace: Buffer): Record<string, Lapse> {
  const { traceEvents: events } = JSON.parse(trace.toString()) as { traceEvents: TraceEvent[] };
  const marks = events.filter(({ cat }) => cat === 'blink.user_timing');
  const tasks = events.filter(({ name }) => name === 'RunTask');
  const lapse = ({ name, pid, tid, ts: start }: TraceEvent): [string, Lapse] => {
    const end = marks.find((mark) => mark.name === name && mark.ph === 'e')?.ts ?? start;
    const work = tasks
      .filter((task) => task.pid === pid && task.tid === tid)
      .filter(({ ts, dur }) => ts < end && ts + dur > start)
      .map(({ tdur = 0 }) => tdur / 1000);
    return [
      name,
      {
        time: (end - start) / 1000,
        work: work.reduce((sum, one) => sum + one, 0),
        longestTask: Math.max(0, ...work),
      },
    ];
  };
  return Object.fromEntries(marks.filter(({ ph }) => 'bn'.includes(ph)).map(lapse));
}
