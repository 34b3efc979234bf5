import type { Texts } from '../../booking/bookings/booked-trip';
import type {
  BookedServiceLine,
  ConsultReservation,
} from '../../booking/bookings/consult-reservation';
import { isPetService } from '../../booking/codes/extra-codes';
import { heightOfType, VehicleTypeCode } from '../../booking/codes/vehicle-codes';
import type {
  CheckoutPassenger,
  CheckoutPet,
  CheckoutVehicle,
} from '../../booking/reservation/reservation';
import { isPartnerBooking } from '../../booking/rules/booking-kinds';
import { isPermanent } from '../../booking/rules/permanent-document';
import { tranlateAcomodation } from '../../booking/rules/place-names';
import { getCountryName } from '../../core/reference/countries';
import { DateUtils } from '../../core/utilities/date-utils';
import { vehicleLabel } from '../vehicles/vehicle-label';

export interface ServiceRow {
  readonly title?: string;
  readonly note?: string;
  readonly lines: readonly string[];
}

const keys = 'CONFIRMATION.SERVICE_RESUME.';
const sexes: Readonly<Record<string, string | undefined>> = {
  H: 'GENDERS.0.name',
  M: 'GENDERS.1.name',
};

/** The holder of the booking comes first. */
export function passengerRows(
  passengers: readonly CheckoutPassenger[],
  { language, translate }: Texts,
): readonly ServiceRow[] {
  const dayOf = (day: string) =>
    DateUtils.formatToFormat(day, 'DD/MM/YYYY', 'D MMM YYYY', language) ?? '';
  return passengers.map((passenger, index) => {
    const { documentExpiration: expiry, sex } = passenger;
    return {
      title: joined(passenger.name, passenger.lastName, passenger.secondLastName),
      note: index === 0 ? translate(keys + 'TITULAR') : undefined,
      lines: present(
        passenger.typePerson,
        joined(passenger.documentId, isPermanent(expiry) ? '' : dayOf(expiry)),
        getCountryName(passenger.nationality, language),
        dayOf(passenger.birthday),
        sexes[sex] && translate(sexes[sex]),
      ),
    };
  });
}

/** One for each pet, with its place on each leg. Only the traveller knows their names. */
export function petRows(
  { ida, vuelta }: ConsultReservation,
  pets: readonly CheckoutPet[],
  { translate }: Texts,
): readonly ServiceRow[] {
  const nameOf = (text: string | undefined) =>
    text ? translate(tranlateAcomodation(text, translate)) : '';
  // The company counts pets of one kind together.
  const known = pets.flatMap((pet) => Array.from({ length: pet.amount ?? 1 }, () => pet));
  const going = petPlaces(ida.serviciosIda);
  const back = petPlaces(vuelta.serviciosVta);
  const count = Math.max(known.length, going.length, back.length);
  return Array.from({ length: count }, (_, index) => {
    const pet = known.at(index);
    const place = (description: string | undefined, leg: string) =>
      description ? `${nameOf(description)} (${translate(keys + leg)})` : '';
    return {
      title: pet?.name,
      lines: present(
        nameOf(pet?.petsType),
        place(going.at(index), 'IDA'),
        place(back.at(index), 'VUELTA'),
      ),
    };
  });
}

const petPlaces = (lines: readonly BookedServiceLine[]) =>
  lines
    .filter(isPetService)
    .flatMap(({ descripcion, cantidad }) => Array.from({ length: cantidad }, () => descripcion));

/** Every vehicle, then the trailer that the booking has. */
export function vehicleRows(
  booking: ConsultReservation,
  vehicles: readonly CheckoutVehicle[],
  { translate }: Texts,
): readonly ServiceRow[] {
  const isPartner = isPartnerBooking(booking);
  const { tipoRemIda } = booking.ida.vehiculosIda.remolqueIda;
  const trailer = vehicles.find(({ trailerRegistration }) => trailerRegistration);
  const rows = vehicles
    .filter(
      ({ typeVehicle, vehicleRegistration }) => typeVehicle.codeVehicle || vehicleRegistration,
    )
    .map(({ typeVehicle, vehicleRegistration, carBrand }) => {
      const { codeVehicle: code, nameVehicle } = typeVehicle;
      const isElectric = code === VehicleTypeCode.t0;
      return {
        title: vehicleLabel(nameVehicle ?? '', code, isPartner, translate),
        lines: present(
          isElectric ? carBrand : '',
          vehicleRegistration,
          isPartner ? '' : heightOf(code, translate),
        ),
      };
    });
  if (!trailer?.trailerRegistration) return rows;
  const size = tipoRemIda && translate(`VEHICLE_TYPE.LENGTH.${tipoRemIda}`);
  return [
    ...rows,
    {
      title: translate(keys + 'LABEL_REM'),
      lines: present(trailer.trailerRegistration, size),
    },
  ];
}

/** Only cars and vans are told apart by their height. */
function heightOf(code: string, translate: Texts['translate']): string {
  if (!/[TF]/.test(code)) return '';
  const name = { '': 'LOW', N: 'LOW', S: 'MEDIUM', Y: 'HIGH' }[heightOfType(code)];
  return translate(`VEHICLE_HEIGHT.${name}`);
}

const present = (...texts: readonly (string | undefined)[]): readonly string[] =>
  texts.flatMap((text) => text || []);

const joined = (...parts: readonly (string | undefined)[]) => present(...parts).join(' ');
