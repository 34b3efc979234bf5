import { Component, computed, inject, input, output } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ExtraServiceCategory } from '../../booking/codes/extra-codes';
import { vehicleTypeName } from '../../booking/codes/vehicle-codes';
import { getPortDescription } from '../../booking/rules/port-names';
import { isOpenTicket } from '../../booking/rules/trip-times';
import { CrossingTimesComponent } from '../../booking-view/crossing-times/crossing-times.component';
import { PortTimeComponent } from '../../booking-view/crossing-times/port-time.component';
import { currentLanguage } from '../../core/language/current-language';
import { DateUtils } from '../../core/utilities/date-utils';
import { StringUtils } from '../../core/utilities/string-utils';
import { IconComponent } from '../../ui-kit/icon/icon.component';
import type { BoardingPassCard } from '../../booking/check-in/boarding-pass-card';
import { QrCodeComponent } from '../../ui-kit/qr-code/qr-code.component';

const texts = 'BOARDING_CARD.';

/** What is shown at the quay: the code for the scanner, and whom it lets on board of which ship. */
@Component({
  selector: 'app-boarding-pass',
  imports: [
    CrossingTimesComponent,
    IconComponent,
    PortTimeComponent,
    QrCodeComponent,
    TranslatePipe,
  ],
  templateUrl: './boarding-pass.component.html',
  styleUrl: './boarding-pass.component.scss',
  host: { class: 'card' },
})
export class BoardingPassComponent {
  private readonly translate = inject(TranslateService);

  readonly card = input.required<BoardingPassCard>();
  /** Whether the phone can take it into its wallet. */
  readonly hasWallet = input(true);
  /** Drivers have to be at the port earlier, and so have all who travel with them. */
  readonly hasVehicle = input(false);
  readonly enlarged = output<void>();
  readonly wallet = output<void>();

  protected readonly texts = texts;

  protected readonly date = computed(() =>
    StringUtils.everyWordToCapitalizeCase(
      DateUtils.toFormat(this.card().dateTitle, 'dddd, DD MMMM', currentLanguage(this.translate)),
    ),
  );
  protected readonly crossing = computed(() => {
    const { portOrigen, portDestino, hourSalida, hourLlegada, boat } = this.card();
    const arrivalsHour = DateUtils.formatHourFromString(hourLlegada) ?? '';
    const isOpen = isOpenTicket(portOrigen, portDestino, arrivalsHour);
    const nameOf = (port: string) => getPortDescription(port, (key) => this.translate.instant(key));
    return {
      from: nameOf(portOrigen),
      to: nameOf(portDestino),
      departureHour: isOpen ? '' : (DateUtils.formatHourFromString(hourSalida) ?? ''),
      arrivalsHour: isOpen ? '' : arrivalsHour,
      duration: isOpen ? `30 min · ${boat}` : boat,
    };
  });

  protected readonly boarding = computed(() => {
    const { portOrigen: from, portDestino: to, dateTitle: day } = this.card();
    return { from, to, day, hour: this.crossing().departureHour };
  });

  /** Labels and what stands under them. */
  protected readonly facts = computed(() => {
    const card = this.card();
    const { passenger, vehicle } = card;
    const member = passenger.socio ? 'COMMON.YES' : 'COMMON.NO';
    const facts: [label: string, value: string][] = [
      ['LABEL_1', StringUtils.personName(passenger.nombrePasajero)],
      ['LABEL_2', passenger.DNIPasajero],
      ['LABEL_3', vehicle ? this.vehicleType(vehicle.tipoId) : this.passengerType()],
      ['LABEL_4', readable(card.bonificacion)],
      ['LABEL_5', this.text(member)],
    ];
    if (vehicle) {
      const model = readable(vehicle.marcaModelo) || this.vehicleType(vehicle.tipoId);
      facts.push(['LABEL_6_VEHICLE', `${vehicle.tipoId} ${model}`]);
      facts.push(['LABEL_7_VEHICLE', vehicle.matricula]);
    } else {
      facts.push(['LABEL_6', readable(card.accommodation)]);
      facts.push(['LABEL_7', readable(card.salon)]);
      facts.push(['LABEL_8', card.numeroAcomodacion]);
    }
    return facts.map(([label, value]) => ({ label: texts + label, value }));
  });

  /** What needs no description. */
  protected readonly plainExtra = ExtraServiceCategory.category4;

  private vehicleType(code: string): string {
    const name = vehicleTypeName(code);
    return name ? this.text(name) : '';
  }

  private passengerType(): string {
    const types: readonly { code: string; name: string }[] =
      this.translate.instant('PASSENGER_TYPE');
    return readable(types.find(({ code }) => code === this.card().passenger.category)?.name);
  }

  private text(key: string): string {
    return readable(this.translate.instant(key));
  }
}

const readable = (text = '') => StringUtils.fromCapitals(text);
