import { DateUtils } from '../utilities/date-utils';
import type { UserData } from './user-data';

/** The member as the app's own screens name things; made from `UserData`, never stored. */
export interface User {
  readonly loginData: {
    readonly customerId: string;
    readonly imgProfileB64: string;
    readonly token: string;
  };
  readonly data: {
    readonly name: string;
    readonly surname1: string;
    readonly surname2: string;
    readonly docNumber: string;
    readonly docType: string;
    readonly sex: string;
    readonly birthDate: Date | null;
    readonly expirationDocDate: Date | null;
    readonly email: string;
    readonly residency: string;
    readonly township: string;
    readonly nationality: string;
    readonly phone: string;
    readonly phonePrefix: string;
    readonly points: number;
    readonly favouriteRoute: { readonly ports: string; readonly nodes: string };
    readonly country: string;
    readonly legal: boolean;
    readonly largeFamily: boolean;
    readonly levelClub: string;
  };
}

export function userOf({ customerId, imgProfileB64, token, userData }: UserData): User {
  return {
    loginData: { customerId, imgProfileB64, token },
    data: {
      name: userData.nombre,
      surname1: userData.apellido1,
      surname2: userData.apellido2,
      docNumber: userData.numDoc,
      docType: userData.tipoDoc ?? '',
      sex: userData.sexo,
      birthDate: DateUtils.toDateFromESP(userData.fechaNacimiento),
      expirationDocDate: DateUtils.toDateFromESP(userData.fechaCaducidadDocumento),
      email: userData.email,
      residency: userData.residencia,
      township: userData.municipioResidencia,
      nationality: userData.nacionalidad,
      phone: userData.telefono,
      phonePrefix: userData.prefijoTelefono,
      points: userData.puntos,
      favouriteRoute: { ports: userData.rutaFavorita.puertos, nodes: userData.rutaFavorita.nodos },
      country: userData.paisResidencia,
      legal: userData.legal,
      largeFamily: userData.familiaNumerosa,
      levelClub: userData.levelClub || '0',
    },
  };
}
