/** Names of the places on the seat map, in Spanish whatever the language. */
export const SeatTypeName: Readonly<Record<string, string | undefined>> = {
  basic: 'Asiento Básico',
  first_row: 'Asiento en primera fila',
  table: 'Asiento Mesa',
  side: 'Asiento Vistas al mar',
  'sin.seleccion': 'Asiento',
};
