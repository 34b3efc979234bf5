import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { map, take } from 'rxjs';
import { StorageService } from '../../../core/storage/storage.service';

/** Whoever gets no cards for vehicles chooses among the others. */
export const VehicleCardGuard: CanActivateFn = () => {
  const chooser = inject(Router).parseUrl('/quay-line/manage-card/new-card');
  return inject(StorageService)
    .getActivatedQuayline()
    .pipe(
      take(1),
      map((flags) => flags?.quaylineVehiclesActive || chooser),
    );
};
