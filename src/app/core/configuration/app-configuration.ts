import type { SurveyId } from '../outside/survey.ts';

/** What the app reads of the configuration file. Every address, key and credential stands there. */
export interface AppConfiguration {
  /** The booking API, which also serves the club and the card service; ends in "/api/". */
  readonly apiDomain: string;
  readonly apiUsername: string;
  readonly apiPassword: string;
  readonly SingUpData: { readonly agente: string; readonly agentePassword: string };

  /** The content API; ends in "/". */
  readonly liferayApiDomain: string;
  readonly liferayBasicAuth: string;
  /** The site that pictures of the content hang under; no "/" at the end. */
  readonly liferayDomain: string;
  readonly liferay: ContentPaths;

  /** The company's public web site; ends in "/". */
  readonly corvennaApiDomain: string;
  /** Follows the site's address and the language. */
  readonly corvennaClub: string;
  readonly checkinDomain: string;
  readonly invoicePortalUrl: string;
  readonly inviteFriendsUrl: string;
  /** Ends in "/". */
  readonly helpCenterUrl: string;
  /** Shows a place on a map: "?q=latitude,longitude" follows. */
  readonly mapSearch: string;
  /** What a crossing to these cities may cost at most. */
  readonly maximumFares: { readonly ceuta: string; readonly melilla: string };
  readonly consellInsular: PerLanguage & { readonly it: string; readonly img: string };
  readonly urlStoreAndroid: string;
  readonly urlStoreIOS: string;

  /** The partner operator's web site; no "/" at the end. */
  readonly veldrun: string;
  readonly veldrunLegalNotice: { readonly es: string; readonly en: string };
  /** Where bookings are looked after that the app can't handle. */
  readonly webOnlyBookings: { readonly es: string; readonly en: string };

  readonly noImage: string;
  readonly accommImgHeader: string;
  readonly servicesExtras: Readonly<Record<'cuna' | 'desTardio' | 'parking', string>>;
  /** By meal class in lower case. */
  readonly foodImages: Readonly<Record<string, string>>;
  readonly videos: Readonly<Record<'homeMp4' | 'homeWebm' | 'homePoster', string>>;
  readonly isInfoInVideo: boolean;

  readonly shop: { readonly treeIdPartner: number; readonly treeIdCorvenna: number };
  readonly walletCoupon: { readonly url: string; readonly salt: string };
  readonly walletClubCardUrl: string;
  readonly hashWallet: string;
  /** Tokens of the web chat; Italian has none of its own. */
  readonly destygoWebchat: PerLanguage;
  /** The chat's own script. Without it there is no chat. */
  readonly destygoWebchatScript?: string;

  // Outside services send nothing while their settings are missing or empty.
  /** Address of the consent service's script, with its key. Without it nobody is asked. */
  readonly consentScript?: string;
  /** Address of the analytics script, with the app's identifier in it. */
  readonly analyticsScript?: string;
  /**
   * Further hosts, such as "https://cdn.example" or "wss://chat.example", that the scripts of outside
   * services load more from or report to. The build lets them into the app's page, like those of the
   * scripts.
   */
  readonly outsideHosts?: readonly string[];
  /** Under which the consent service knows the analytics service. */
  readonly analyticsVendor?: string;
  /** Hears of the use of the card service, unless the address is empty. */
  readonly marketingAutomation?: { readonly address: string; readonly integrationId: string };
  /** Under which the push service knows the app. */
  readonly pushApplicationId?: string;
  /** A key for each platform, "other" for browsers. */
  readonly monitoring?: Readonly<Record<'Android' | 'iOS' | 'other' | 'address', string>>;
  readonly recordingProjectKey?: string;
  /** The key to the survey service, and the identifier of each survey there. */
  readonly surveys?: Readonly<Record<'workspaceKey' | SurveyId, string>>;

  readonly googlePay: {
    readonly merchantName: string;
    readonly gatewayMerchantId: string;
    readonly gateway: string;
    readonly environment: 'TEST' | 'PRODUCTION';
  };
  readonly amazonPayDomain: string;
  /** For Amazon's own button. */
  readonly amazonPay?: { readonly merchantId: string; readonly publicKeyId: string };
  /** Members who try out the card service, also while its servers don't answer. */
  readonly quaylineTestDocuments?: readonly string[];
}

type PerLanguage = Readonly<Record<'es' | 'ca' | 'en' | 'fr', string>>;

/** Paths under `liferayApiDomain`, but for the first two. */
export interface ContentPaths {
  /** Under `apiDomain`. */
  readonly accommodationProd: string;
  /** Under `liferayDomain`. */
  readonly destinationsImages: string;
  readonly clubAdvantatges: string;
  readonly clubInviteFriends: string;
  readonly contenidoHero: string;
  readonly foodExtrasDescriptions: string;
  readonly practicalInformationContent: string;
  readonly registerClubContent: string;
  readonly portsMaps: string;
  readonly myClubBanner: string;
  readonly ships: string;
  readonly images: string;
  readonly points: { readonly niveles: string; readonly retos: string };
  /** By port name in lower case and without accents. */
  readonly ports: Readonly<Record<string, string | undefined>>;
}
