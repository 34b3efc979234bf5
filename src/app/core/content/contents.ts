// The records of the content server, as far as the app reads them.

/** The first thing on the home page. */
export interface HeroContent {
  readonly title?: string;
  /** Addresses: the film in two formats, and the picture in its place. */
  readonly video?: string;
  readonly videoWebM?: string;
  readonly image?: string;
}

export interface HomeSlide {
  readonly titulo: string;
  readonly texto: string;
  /** Text of the link to `url`. */
  readonly textoBoton?: string;
  readonly url?: string;
  readonly imagenURL?: string;
}

/** Why a visitor should join the club. */
export interface ClubAdvantages {
  /** Path on the content site. */
  readonly image?: string;
  readonly title: string;
  readonly advantatge: readonly string[];
  readonly btn1?: { readonly text?: string };
  readonly btn2?: { readonly text?: string };
  readonly btn3?: { readonly text?: string; readonly link?: string };
}

export interface PracticalInformation {
  readonly title: string;
  /** Path on the content site. */
  readonly icon?: string;
  /** An address, or the number of one that the app knows in each language. */
  readonly link: string;
}

export interface ClubRegistration {
  /** Path on the content site. */
  readonly image?: string;
  readonly title?: string;
  readonly subtitle?: string;
}

export interface ClubBannerContent {
  /** Path on the content site. */
  readonly image?: string;
  readonly title: string;
  readonly subtitle: string;
  readonly btnText: string;
}

export interface FoodExtrasContent {
  readonly sectionName?: string;
  readonly sectionTitle?: string;
  readonly extras?: readonly {
    /** Class of the meal. */
    readonly extraCode?: string;
    readonly extraTitle?: string;
    readonly extraDescr?: string;
  }[];
}

/** How points are earned or used. */
export interface PointsInfoContent {
  readonly items: readonly Readonly<Record<'text' | 'subText', string>>[];
}

/** What a traveller finds at a port. */
export interface PortSheet {
  readonly items: readonly {
    /** Path of the picture on the content site. */
    readonly icon?: string;
    readonly title: string;
    readonly content: string;
    readonly link?: string;
  }[];
}

export interface ShipSheet {
  readonly nombreBuque: string;
  /** In metres, like the beam. */
  readonly esloraBuque?: number;
  readonly mangaBuque?: number;
  readonly capacidadPersonas?: number;
  readonly capacidadVehiculos?: number;
  /** In knots. */
  readonly velocidadBuque?: number;
  /** Sails on natural gas. */
  readonly usaGNL?: boolean;
  /** Each a path on the content site, and the picture itself once it has arrived. */
  readonly 'imgs-cabecera': readonly { readonly imagen: string; readonly imagenB64?: string }[];
  /** Records of one key each: its label, empty where the ship lacks the service. */
  readonly servicios: readonly Readonly<Record<string, string>>[];
  readonly serviciosSmart: readonly Readonly<Record<string, string>>[];
}
