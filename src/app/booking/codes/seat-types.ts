/** Keys of what the places on the seat map are called. */
export const SeatTypeName: Readonly<Record<string, string | undefined>> = {
  basic: 'RESERVATION_SUMMARY.SEATS.BASIC',
  first_row: 'RESERVATION_SUMMARY.SEATS.FIRST_ROW',
  table: 'RESERVATION_SUMMARY.SEATS.TABLE',
  side: 'RESERVATION_SUMMARY.SEATS.SIDE',
  'sin.seleccion': 'RESERVATION_SUMMARY.SEATS.ANY',
};
