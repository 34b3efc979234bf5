/*
 * Lets a route open while the stored activation flags have the vehicle flag set; if it is off or
 * there are no flags, the answer is a redirect to the chooser.
 */
import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { map, take } from 'rxjs';
import { StorageService } from '../../../core/storage/storage.service';
import { CHOOSER } from '../../shell/back-table';

/** Whoever gets no cards for vehicles chooses among the others. */
export const VehicleCardGuard: CanActivateFn = () => {
  const chooser = inject(Router).parseUrl(CHOOSER);
  return inject(StorageService)
    .getActivatedQuayline()
    .pipe(
      take(1),
      map((flags) => flags?.quaylineVehiclesActive || chooser),
    );
};
