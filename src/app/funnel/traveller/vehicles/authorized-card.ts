import { PortCode } from '../../../booking/codes/port-codes';
import { ResidenceDiscountKind } from '../../../booking/codes/residence-codes';
import type { ReservationLeg } from '../../../booking/reservation/reservation';

const islandPorts: readonly string[] = [
  PortCode.palma,
  PortCode.ibizaP,
  PortCode.alcudia,
  PortCode.ciutadella,
  PortCode.mahon,
  PortCode.formenteraP,
];

/** Disabled residents of the Balearic Islands pay less for a vehicle between the islands. */
export function allowsAuthorizedCard({
  originPort,
  destinationPort,
  checkout,
}: ReservationLeg): boolean {
  return (
    [originPort, destinationPort].every((port) => islandPorts.includes(port)) &&
    checkout.passengers.some(
      ({ residenceType, isSpecialAssistance, affiliationNumber }) =>
        residenceType === ResidenceDiscountKind.baleares &&
        isSpecialAssistance &&
        Boolean(affiliationNumber),
    )
  );
}
