/** Where the texts of the app have the names of ports that came after it, by their codes: see `RutasService`. */
export const NEW_PORTS = 'NEW_PORTS';
