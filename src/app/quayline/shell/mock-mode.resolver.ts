import { inject } from '@angular/core';
import type { ResolveFn } from '@angular/router';
import { firstValueFrom } from 'rxjs';
import { QuaylineService } from '../../core/quayline/quayline.service';

/** Whether wizards show sample data: `?mock=true` says so, for later runs too. */
export const mockMode: ResolveFn<boolean> = async ({ queryParamMap }) => {
  const quayline = inject(QuaylineService);
  const wanted = queryParamMap.get('mock') ?? '';
  const stored = await firstValueFrom(quayline.getMockDataStorage());
  await quayline.setMockState(/^(true|false)$/.test(wanted) ? wanted === 'true' : null, stored);
  return true;
};
