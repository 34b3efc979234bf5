import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { aSailing } from '../../../../testing/booking-samples';
import { OpenScheduleRoutesComponent } from './open-schedule-routes.component';

it('the timetable of an open ticket lists the ships that take it', async () => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const fixture = TestBed.createComponent(OpenScheduleRoutesComponent);
  fixture.componentRef.setInput('trayectos', [
    aSailing({ buque: 'HOBURG', duracion: '30 min' }),
    aSailing({ buque: 'VYNDALE JET', duracion: '4 min' }),
    aSailing({ buque: 'VYNDALE JET', duracion: '30 min' }),
    aSailing({ buque: 'TALVERIA', duracion: '35 min' }),
  ]);
  await fixture.whenStable();
  const crossings: HTMLElement[] = [...fixture.nativeElement.querySelectorAll('dl')];
  const shown = crossings.map(({ innerText }) => innerText);
  expect(shown).toHaveLength(2);
  expect(shown[0]).toMatch(/30 min[^]*VYNDALE JET$/);
  expect(shown[1]).toMatch(/TALVERIA[^]*VEHICLE/);
});
