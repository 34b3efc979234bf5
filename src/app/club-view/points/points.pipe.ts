import { Pipe, type PipeTransform } from '@angular/core';

/** 1240 is shown as "1.240", in every language, as prices are. */
@Pipe({ name: 'points' })
export class PointsPipe implements PipeTransform {
  transform(points: number): string {
    return points.toLocaleString('es', { useGrouping: true });
  }
}
