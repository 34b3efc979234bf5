import type { CardUserType } from './card-kinds.ts';

/** Who boards with a card. One holder may have several. */
export interface QuaylineHolder {
  /** Null for a new holder. */
  readonly quaylineUserId: number | null;
  /** The member who manages the holder's cards. */
  readonly memberId: number;
  readonly name: string;
  readonly lastName1: string;
  readonly lastName2: string;
  /** A moment, like the end of the document: noon keeps the day in every time zone here. */
  readonly birthdate: string;
  /** "H" man, "M" woman. */
  readonly gender: string;
  /** "D" identity card, "P" passport, "N" foreigner's number. */
  readonly docType: string;
  readonly document: string;
  /** In 1940 for a document that never runs out. */
  readonly expirationDoc: string;
  readonly nationality: string;
  readonly residenceBonif: boolean;
  readonly residenceDocument: string;
  readonly residenceLocalidad: string;
  readonly residenceLocation: string;
  readonly residenceProvincia: string;
  readonly residenceValidated: boolean;
  readonly residenceValidatedResponse: boolean | string | null;
  readonly userType: CardUserType;
  /** Who invites the holder. */
  readonly nameInvitation?: string;
}

export interface QuaylineVehicle {
  /** Null for a new vehicle. */
  readonly quaylineVehicleId: number | null;
  readonly memberId: number;
  readonly vehicleBrand: string;
  readonly vehicleModel: string;
  readonly vehicleLicense: string;
  /** "1" car, "3" motorcycle, "6" moped, or the type of a known model, such as "T1". */
  readonly vehicleType: string;
}

/** A card to make or to change, for a holder that is saved already. */
export interface QuaylineCardRequest {
  /** Null for a new card. */
  readonly quaylineId: number | null;
  readonly quaylineUserId: number;
  readonly quaylinePaymentId: number | null;
  /** 0 for a person's card. */
  readonly quaylineVehicleId: number;
  readonly memberId: number;
  readonly alias: string;
  /** False until somebody who was invited accepts the card. */
  readonly enabled: boolean;
  readonly promocode: string;
  readonly inviteMail: string;
  readonly nameInvitation?: string;
  readonly blockedUser?: string;
}

/** Whose residence is to be looked up. */
export interface ResidenceRequest {
  readonly dni: string;
  /** "DNI", "PP" or "NIE". */
  readonly tipoDoc: string;
  readonly apellido1: string;
  readonly apellido2: string;
  readonly nombre: string;
}

/** Asks how likely a vehicle finds space between Ibiza and Formentera on a day. */
export interface VehicleDispoRequest {
  readonly adults: number;
  /** "FOR" or "IBZ", like the destination. */
  readonly origin: string;
  readonly destination: string;
  readonly kids: number;
  readonly babies: number;
  readonly brand: string;
  readonly sistema: string;
  /** "R" for a resident, else "P". */
  readonly residencia: string;
  readonly model: string;
  /** "DD/MM/YYYY" */
  readonly date: string;
  readonly numVehicles: number;
  readonly vehicleType: string;
}

export interface VehicleDispoAnswer {
  readonly trips: readonly VehicleDispoTrip[];
}

export interface VehicleDispoTrip {
  readonly origen: string;
  readonly destino: string;
  /** "HHmm", at times without the zero in front. */
  readonly horaSalida: string;
  readonly horaLlegada: string;
  readonly duracion: string;
  readonly vehicleDispoLevel: VehicleDispoLevel;
}

/** From "a vehicle finds space" to "hardly any does". */
export type VehicleDispoLevel = 'GREEN' | 'YELLOW' | 'RED';
