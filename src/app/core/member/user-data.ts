import { filled } from '../utilities/filled';
import type { LoginCredentials, MemberLogin } from '../login/auth-data';

/** The signed-in member, as the servers name things and as the device keeps them. */
export interface UserData extends MemberLogin {
  readonly userData: MemberProfile;
  /** For signing in again without asking. */
  readonly userLoginClub?: LoginCredentials;
}

export interface MemberProfile {
  readonly nombre: string;
  readonly apellido1: string;
  readonly apellido2: string;
  readonly numDoc: string;
  readonly tipoDoc?: string;
  readonly sexo: string;
  /** "DD/MM/YYYY", like the expiry of the document. */
  readonly fechaNacimiento: string;
  readonly fechaCaducidadDocumento: string;
  readonly email: string;
  readonly residencia: string;
  readonly municipioResidencia: string;
  readonly nacionalidad: string;
  readonly telefono: string;
  readonly prefijoTelefono: string;
  readonly puntos: number;
  readonly rutaFavorita: { readonly puertos: string; readonly nodos: string };
  readonly legal: boolean;
  readonly familiaNumerosa: boolean;
  readonly paisResidencia: string;
  readonly levelClub: string;
}

export function createEmptyUserData(): UserData {
  return {
    customerId: '',
    imgProfileB64: '',
    token: '',
    insiderId: '',
    userData: {
      nombre: '',
      apellido1: '',
      apellido2: '',
      numDoc: '',
      sexo: '',
      fechaNacimiento: '',
      fechaCaducidadDocumento: '',
      email: '',
      residencia: '',
      municipioResidencia: '',
      nacionalidad: '',
      telefono: '',
      prefijoTelefono: '',
      puntos: 0,
      rutaFavorita: { puertos: '', nodos: '' },
      legal: false,
      familiaNumerosa: false,
      paisResidencia: '',
      levelClub: '',
    },
  };
}

/** Whoever joined long ago has told the club little: what is missing is empty, as every page expects. */
export function completeUserData(known: UserData): UserData {
  return filled(createEmptyUserData(), known);
}
