import { ChangeDetectionStrategy, Component } from '@angular/core';
import { IonContent } from '@ionic/angular';

/** The crossings found for a search: the traveller chooses one, with its accommodation, for each leg. */
@Component({
  selector: 'corvenna-accommodations',
  imports: [IonContent],
  templateUrl: './accommodations.page.html',
  styleUrl: './accommodations.page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AccommodationsPage {}
