import { bookedServices, datedLegs } from '../../booking/bookings/booked-leg';
import type { Texts } from '../../booking/bookings/booked-trip';
import type {
  BookedServiceLine,
  ConsultReservation,
} from '../../booking/bookings/consult-reservation';
import type { CheckinStatus } from '../../booking/check-in/check-in';
import { FlexibilityCode } from '../../booking/codes/accommodation-codes';
import { ExtraServiceClass, isLateLanding } from '../../booking/codes/extra-codes';
import type { CheckoutPet, Reservation } from '../../booking/reservation/reservation';
import { fareToPay } from '../../booking/reservation/reservation-totals';
import { isPartnerBooking } from '../../booking/rules/booking-kinds';
import type { IconName } from '../../ui-kit/icon/icon.component';
import { passengerRows, petRows, type ServiceRow, vehicleRows } from './party-rows';

/** One kind of thing that a booking holds, in the traveller's language. */
interface ServiceSection {
  readonly icon: IconName;
  readonly title: string;
  readonly subtitle: string;
  readonly rows: readonly ServiceRow[];
}

export interface BookedServices {
  readonly booking: ConsultReservation;
  readonly reservation: Reservation;
  /** With their names, where those are known. */
  readonly pets?: readonly CheckoutPet[];
  readonly checkin: CheckinStatus | null | undefined;
  /** An online check-in has just ended: only the travellers and their places matter. */
  readonly isCheckin: boolean;
}

/** All that a booking holds; what it doesn't hold isn't mentioned. */
export function sectionsOf(booked: BookedServices, texts: Texts): readonly ServiceSection[] {
  const sections = [
    passengers(booked, texts),
    ...(booked.isCheckin ? [] : extras(booked, texts)),
    ...(hasPlaces(booked) ? places(booked, texts) : []),
  ];
  return sections.filter(({ rows }) => rows.length > 0);
}

const keys = 'CONFIRMATION.SERVICE_RESUME.';

function passengers({ reservation }: BookedServices, texts: Texts): ServiceSection {
  const travellers = reservation.ida.checkout.passengers;
  return {
    icon: 'corvenna-passenger',
    title: texts.translate(keys + 'LABEL_1'),
    subtitle: counted(travellers.length, 'LABEL_1', texts),
    // Without documents nothing is known of them but that they travel.
    rows: travellers[0]?.documentId ? passengerRows(travellers, texts) : [],
  };
}

function extras(
  { booking, reservation, ...known }: BookedServices,
  texts: Texts,
): readonly ServiceSection[] {
  const { translate } = texts;
  const t = (key: string) => translate(keys + key);
  const legs = datedLegs(booking);
  const legNames = { ida: t('IDA'), vuelta: t('VUELTA') };
  const linesOf = (isMeant: (line: BookedServiceLine) => boolean) =>
    legs.flatMap((leg) =>
      bookedServices(booking, leg)
        .filter(isMeant)
        .map((line) => ({ ...line, leg: legNames[leg] })),
    );

  const pets = petRows(booking, known.pets ?? reservation.ida.checkout.pets, texts);
  const vehicles = vehicleRows(booking, reservation.ida.checkout.vehicles, texts);
  const food = linesOf(({ clase }) => clase.includes('COM') || clase.includes('MEAL'));
  const parkingDays = `${reservation.ida.extra.parking.numberDays} ${t('DAYS')}`;
  const lateLegs = legs.filter((leg) => bookedServices(booking, leg).some(isLateLanding));
  const excursion = booking.ida.serviciosIda.find(({ clase }) => clase === ExtraServiceClass.PIRAM);
  const entrances = `${excursion?.cantidad} ${t(excursion?.cantidad === 1 ? 'LABEL_12' : 'LABEL_13')}`;
  const luggage = linesOf(({ clase }) => clase.includes(ExtraServiceClass.bulkLug));

  return [
    {
      icon: 'corvenna-pet',
      title: t('LABEL_2'),
      subtitle: counted(pets.length, 'LABEL_2', texts),
      rows: pets,
    },
    {
      icon: 'corvenna-car',
      title: t('LABEL_3'),
      subtitle: counted(vehicles.length, 'LABEL_3', texts),
      rows: vehicles,
    },
    {
      icon: 'corvenna-reload-outline',
      title: t('LABEL_4'),
      subtitle: t('TITLE_4'),
      rows: only(fareToPay(reservation.ida)?.codFlexibilidad === FlexibilityCode.f1, {
        title: t('BODY_TITLE_4'),
        lines: [t('BODY_4')],
      }),
    },
    {
      icon: 'corvenna-meal',
      title: t('LABEL_5'),
      subtitle: t('TITLE_5'),
      rows: food.map(({ descripcion, cantidad, leg }) => ({
        title: descripcion,
        lines: [`${cantidad} ${t('BODY_5')} (${leg})`],
      })),
    },
    {
      icon: 'corvenna-parking',
      title: t('LABEL_6'),
      subtitle: `${t('SUB_LABEL_6')} ${parkingDays}`,
      rows: only(Number(reservation.ida.extra.parking.numberDays) > 0, {
        title: t('TITLE_6'),
        lines: [parkingDays],
      }),
    },
    {
      icon: 'corvenna-desembarque-tar-2',
      title: t('LABEL_7'),
      subtitle: lateLegs.map((leg) => legNames[leg]).join(' '),
      rows: lateLegs.map((leg) => ({ title: t('LABEL_7'), lines: [legNames[leg]] })),
    },
    {
      icon: 'corvenna-security-ok',
      title: t('LABEL_8'),
      subtitle: t('SUB_LABEL_8'),
      rows: only(reservation.ida.extra.travelInsurance !== 0, {
        title: t('TITLE_8'),
        lines: [t('BODY_8')],
      }),
    },
    {
      icon: 'corvenna-ticket-food',
      title: t('LABEL_14'),
      subtitle: entrances,
      rows: only(excursion !== undefined, { title: excursion?.descripcion, lines: [entrances] }),
    },
    {
      icon: 'corvenna-equipaje-1',
      title: t('LABEL_10'),
      subtitle: t('LABEL_11'),
      rows: luggage.map(({ cantidad, descripcion, leg }) => ({
        lines: [`${cantidad} ${descripcion} (${leg})`],
      })),
    },
  ];
}

const hasPlaces = ({ booking, checkin, isCheckin }: BookedServices) =>
  !isPartnerBooking(booking) &&
  Boolean(isCheckin || checkin?.checkinCompletedIda || checkin?.checkinCompletedVta);

/** Where everybody sits, and the cot that awaits them. */
function places({ booking, checkin }: BookedServices, texts: Texts): readonly ServiceSection[] {
  const { translate } = texts;
  const seat = (number: string, type: string | undefined, leg: string) =>
    number ? [[number, type, translate(keys + leg)].filter(Boolean).join(' ')] : [];
  const isCot = ({ clase }: BookedServiceLine) => clase === ExtraServiceClass.scuna;
  const cots = [
    ...(booking.ida.serviciosIda.some(isCot) ? ['COMMON.TEXTS.TEXT_1'] : []),
    ...(booking.vuelta.serviciosVta.some(isCot) ? ['COMMON.TEXTS.TEXT_3'] : []),
  ];
  const cot = translate('EXTRAS_SERVICIOS.SCUNA');
  return [
    {
      icon: 'corvenna-coupon',
      title: translate(keys + 'CHECKIN'),
      subtitle: counted(booking.pasajero.length, 'LABEL_1', texts),
      rows: booking.pasajero
        .map(({ nombrePasajero, numeroAcomodacion: { ida, vuelta } }) => ({
          title: nombrePasajero.replaceAll('|', ' '),
          lines: [
            ...seat(ida, checkin?.idaRoute?.type, 'SEAT_IDA'),
            ...seat(vuelta, checkin?.vtaRoute?.type, 'SEAT_VUELTA'),
          ],
        }))
        .filter(({ lines }) => lines.length > 0),
    },
    {
      icon: 'corvenna-boat-right',
      title: cot,
      subtitle: '',
      rows: only(cots.length > 0, { title: cot, lines: cots.map(translate) }),
    },
  ];
}

/** "1 Pet", "2 Pets": the label of several ends with "_PLURAL". */
const counted = (count: number, label: string, { translate }: Texts) =>
  `${count} ${translate(keys + label + (count === 1 ? '' : '_PLURAL'))}`;

const only = (isThere: boolean, row: ServiceRow): readonly ServiceRow[] => (isThere ? [row] : []);
