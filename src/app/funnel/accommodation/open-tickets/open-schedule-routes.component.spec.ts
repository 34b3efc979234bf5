import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { aSailing } from '../../../../testing/booking-samples';
import { OpenScheduleRoutesComponent } from './open-schedule-routes.component';

const crossing = (buque: string, duracion: string) =>
  aSailing({ buque, duracion, puertoOrigen: 'IBZ', puertoDestino: 'FOR' });

it('the timetable of an open ticket lists the ships that take it', async () => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const fixture = TestBed.createComponent(OpenScheduleRoutesComponent);
  fixture.componentRef.setInput('trayectos', [
    crossing('VYNDALE JET', '4 min'),
    crossing('HOBURG', '30 min'),
    crossing('VYNDALE JET', '30 min'),
    crossing('TALVERIA', '35 min'),
  ]);
  await fixture.whenStable();
  const crossings: HTMLElement[] = [...fixture.nativeElement.querySelectorAll('dl')];
  const shown = crossings.map(({ innerText }) => innerText);
  expect(shown).toHaveLength(2);
  expect(shown[0]).toMatch(/30 min[^]*VYNDALE JET$/);
  expect(shown[1]).toMatch(/TALVERIA[^]*VEHICLE/);
});
