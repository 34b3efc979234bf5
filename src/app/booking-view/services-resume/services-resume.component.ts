import { Component, computed, inject, input } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { ConsultReservation } from '../../booking/bookings/consult-reservation';
import type { CheckinStatus } from '../../booking/check-in/check-in';
import type { CheckoutPet } from '../../booking/reservation/reservation';
import { textsOf } from '../../booking/bookings/booked-trip';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import { shownReservation } from '../shown-reservation';
import { sectionsOf } from './booked-services';

/** Who and what travels with a booking, and what comes with it. Each part opens by a tap. */
@Component({
  selector: 'app-services-resume',
  imports: [IconComponent],
  template: `
    @for (section of sections(); track section.title) {
      <details>
        <summary class="row">
          <corvenna-icon [name]="section.icon" />
          <span class="grow">
            <strong>{{ section.title }}</strong>
            <span class="small quiet">{{ section.subtitle }}</span>
          </span>
          <corvenna-icon name="corvenna-more" />
        </summary>
        @for (row of section.rows; track $index) {
          <div class="content">
            @if (row.title) {
              <h3>{{ row.title }}</h3>
            }
            @if (row.note) {
              <p class="small quiet">{{ row.note }}</p>
            }
            @for (line of row.lines; track $index) {
              <p>{{ line }}</p>
            }
          </div>
        }
      </details>
    }
  `,
  styleUrl: './services-resume.component.scss',
  host: { class: 'card' },
})
export class ServicesResumeComponent {
  private readonly translate = inject(TranslateService);

  readonly booking = input.required<ConsultReservation>();
  /** Right after a purchase: the company doesn't keep their names. */
  readonly pets = input<readonly CheckoutPet[]>();
  /** Once it is complete, everybody's place is told. */
  readonly checkin = input<CheckinStatus | null>();
  /** An online check-in has just ended: only the travellers and their places matter. */
  readonly isCheckin = input(false);

  private readonly reservation = shownReservation(this.booking);

  protected readonly sections = computed(() =>
    sectionsOf(
      {
        booking: this.booking(),
        reservation: this.reservation(),
        pets: this.pets(),
        checkin: this.checkin(),
        isCheckin: this.isCheckin(),
      },
      textsOf(this.translate),
    ),
  );
}
