import type { ResidencePlaceId } from '../codes/residence-codes';

/** What somebody tells of themselves to join the club. Days are `YYYY-MM-DD`. */
export interface SignUpDetails {
  readonly name: string;
  readonly lastName1: string;
  readonly lastName2: string;
  /** "H" man, "M" woman. */
  readonly gender: string;
  readonly email: string;
  /** The club's own code, such as "ESP". */
  readonly nationality: string;
  readonly home: ResidencePlaceId;
  /** Only of who lives in the Balearic Islands. */
  readonly municipality: string;
  readonly birthDate: string;
  /** Nothing for a document that never expires. */
  readonly expiryDateDocument?: string | null;
  readonly docSelected: string;
  /** Calling code, without "+". */
  readonly selectedCou: string;
  readonly phoneNumber: string;
  readonly checkWhatsApp: boolean;
  /** Ports of the favourite route. */
  readonly origin: string;
  readonly destination: string;
  readonly enrollerCode: string;
}

export interface SignUpRequest {
  readonly nombre: string;
  readonly apellido1: string;
  readonly apellido2: string;
  readonly tipoDoc: string;
  readonly numDoc: string;
  readonly sexo: string;
  readonly fechaExpiracion: string;
  readonly fechaNacimiento: string;
  readonly coms: boolean;
  readonly email: string;
  readonly password: string;
  readonly municipioResidencia: string;
  readonly nacionalidad: string;
  /** The account under which the company files those who join by the app. */
  readonly agente: string;
  readonly agentePassword: string;
  readonly enrolador: string;
  readonly origen: string;
  readonly destino: string;
  readonly telefono: string;
  readonly prefijoTelefono: string;
  readonly residencia: ResidencePlaceId;
}

/** The club's answers. Any other text tells why it has refused. */
export const RegistrationStatus = { success: 'OK', phoneExists: 'PHONE_EXIST' } as const;
