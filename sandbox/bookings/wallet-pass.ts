import type { BoardingCard } from './boarding-cards.ts';

/** What a phone's wallet keeps of a card. A real pass is this record with pictures, packed and signed. */
export function walletPass({ number, code, holder, leg, seat }: BoardingCard): string {
  const { from, to, day, time } = leg.ticket.crossing;
  return JSON.stringify({
    formatVersion: 1,
    serialNumber: number,
    organizationName: 'Corvenna',
    description: `${from}–${to}`,
    relevantDate: `${day}T${time}`,
    barcodes: [{ format: 'PKBarcodeFormatQR', message: code, messageEncoding: 'utf-8' }],
    boardingPass: {
      transitType: 'PKTransitTypeBoat',
      primaryFields: [{ key: 'route', label: 'Corvenna', value: `${from}–${to}` }],
      auxiliaryFields: [
        { key: 'holder', label: 'Pasajero', value: holder },
        { key: 'seat', label: 'Asiento', value: seat },
      ],
    },
  });
}
