import { inject } from '@angular/core';
import { type CanActivateFn } from '@angular/router';
import { map } from 'rxjs';
import { StorageService } from '../../core/storage/storage.service';

/** The card service is open to those for whom the servers have switched it on. */
export const QuaylineGuard: CanActivateFn = () =>
  inject(StorageService)
    .getActivatedQuayline()
    .pipe(map((activation) => activation?.quaylineActive ?? false));
