import { InjectionToken } from '@angular/core';

/** Milliseconds for which a server may keep people waiting who can't leave. */
export const TIME_LIMIT = new InjectionToken<number>('TIME_LIMIT', { factory: () => 15_000 });
