import type { MiddlewareHandler } from 'hono';
import {
  all,
  anything,
  type Check,
  type Fields,
  filled,
  flag,
  like,
  nothingOr,
  number,
  oneOf,
  text,
  wrongIn,
} from './fields.ts';
import { refusal } from './refusal.ts';
import { parsed } from './traffic.ts';

const date = like(/^\d\d\/\d\d\/\d{4}$/);
const hour = like(/^\d\d:\d\d$/);
const moment = like(/^\d{4}-\d\d-\d\dT[\d:.]+Z$/);
const channel = oneOf('XMLA2', 'XMLI2');

/** On a trip there and back, and on no other. */
const back =
  (check: (value: unknown) => boolean): Check =>
  (value, { tipoViaje }) =>
    tipoViaje === 'ida-vuelta' ? check(value) : value === undefined;

const flexibility = (trip: unknown) => like(trip === 'ida-vuelta' ? /^F\d\d$/ : /^F\d$/);

const extras = (vuelta: 'true' | 'false'): readonly [Fields] => [
  {
    ...all(filled, 'clase fecha grupo servicio'),
    ...all(anything, 'hora orden precio info1'),
    cantidad: like(/^[1-9]\d*$/),
    vuelta: oneOf(vuelta),
  },
];

const booking: Fields = {
  crearReserva: {
    sistema: channel,
    ...all(flag, 'seguro retarificar tea'),
    ...all(filled, 'tipoViaje codAcomodacionIda origenIda destinoIda codigoBonificacion'),
    ...all(back(filled), 'codAcomodacionVta origenVta destinoVta'),
    ...{ fechaSalidaIda: date, horaSalidaIda: hour },
    ...{ fechaSalidaVta: back(date), horaSalidaVta: back(hour) },
    codigoTarifa: filled,
    // The partner operator's fares are of other types, and a stored booking doesn't tell them.
    tipoTarifa: (value, { tipoViaje, tipoTarifaVta }) =>
      (tipoTarifaVta === undefined ? flexibility(tipoViaje) : text)(value),
    ...all(text, 'codigoPromocion cifClienteFactura codigoClienteFactura'),
    // The company knows where the travellers of a stored booking live.
    residencia: (value, { localizador }) => (localizador ? value === 'P' : !!value),
    responsableReserva: { mail: text, telefono: filled },
    appVersion: nothingOr(text),
    pasajeros: [
      {
        datosPersonales: {
          ...all(filled, 'nombre sexo nacionalidad tipoDocumento municipio'),
          // Whoever sails to Formentera on foot tells hardly more.
          ...all(text, 'apellido1 apellido2 numDocumento email telefono prefijo'),
          ...all(text, 'tituloFamiliaNumerosa asistenciaEspecialInfo'),
          ...all(nothingOr(date), 'fechaNacimiento caducidadDocumento'),
        },
        socio: oneOf('false'),
        tipologia: oneOf(...'AMBJOS'),
        tim: nothingOr(text),
      },
    ],
    vehiculos: [
      {
        ...all(text, 'marca matricula modelo alturaExtraVehiculo'),
        longitud: anything,
        tipologiaVehiculo: filled,
      },
    ],
  },
  serviciosAdicionales: {
    serviciosComercialesIda: extras('false'),
    serviciosComercialesVta: extras('true'),
  },
  typeChange: oneOf('', 'CAMBIO-FECHA', 'CAMBIO-HORA', 'CAMBIO-RUTA', 'CAMBIO-VEHICULO'),
};

const seats: Fields = {
  datosViaje: {
    ...all(filled, 'origen destino buque localizador dni'),
    ...{ fecha: like(/^\d{4}-\d\d-\d\d$/), hora: hour, listadoAco: oneOf(true) },
  },
  pasajeros: [
    {
      ...{ tte: oneOf(''), etiqueta: filled, tipoProducto: filled, bebe: flag },
      numero: (value, { etiqueta }) => value === (etiqueta === 'LOBBY' ? 'LOBBY' : ''),
    },
  ],
  forzarCheckInWeb: oneOf(false),
};

const hubPayment: Fields = {
  merchantTransactionId: like(/^BOOKING-APP-./),
  transactionAmount: like(/^\d+$/),
  transactionOrigin: oneOf('web'),
};

const exchange = (operation: Check, interaction_id: Check, payments: Fields = {}): Fields => ({
  interaction: {
    rewards: [
      {
        ...{ reward_quantity: number, what_cd: filled, json_type_ld: oneOf('JREWARDS_PO') },
        management: { email: filled },
        ...payments,
      },
    ],
    ...{ where_cd: oneOf('REWARDS_WHERE'), ticket_cd: oneOf(''), exchange_date: moment },
    ...{ operation, interaction_id },
  },
  exchange_confirmation: oneOf(true),
});

/**
 * What the company is told in each request that books, pays or saves, by its path. A query counts as a part of the
 * body.
 */
const companion: Fields = {
  ...all(flag, 'large_family'),
  ...{ resident: (value) => value === undefined || nothingOr(number)(value) || value === 'true' },
  ...{ isresident: oneOf(true, false, undefined) },
};
const savedItem: Check = (data, { form_sd }) =>
  form_sd === 'TravelCompanions' ? wrongIn(data, companion).next().done! : data !== undefined;

const requests: Readonly<Record<string, Fields>> = {
  crearReserva: booking,
  confirmarreserva: {
    ...{ localizador: filled, transactionId: text, importe: number, sistema: channel },
    // The app confirms what was paid in the older protocol, and what costs nothing.
    tipoPago: (value, { transactionId }) => value === (transactionId ? 'conexflow' : 'ingenico'),
    payMode: (value, { transactionId }) =>
      value === undefined || value === (transactionId ? 'V2' : 'V3'),
  },
  emailreserva: all(filled, 'localizador email'),
  'invoice/request': all(filled, 'id code locator'),
  altacliente: {
    ...all(filled, 'nombre cifnif email direccion pais poblacion'),
    ...all(number, 'codigoPostal prefijoTelefono telefono'),
    ...{ apellidos: text, sistema: channel },
  },
  'checkin/consulta-dispo': seats,
  'checkin/save': {
    ...seats,
    ...{ trayecto: oneOf('IDA', 'VUELTA'), sistema: oneOf('Android', 'iOS') },
  },

  'paymenthub/create': hubPayment,
  'paymenthub/v3/create': {
    ...hubPayment,
    ...{ localizador: filled, nif: anything, socio: flag, platform: filled },
    // Payments of the card service have references and platforms of their own.
    merchantTransactionId: (value, { localizador, platform }) =>
      value === `${/E$/.test(String(platform)) ? 'QUAYLINE' : 'BOOKING-APP'}-${localizador}`,
    tipoPago: oneOf(null, '840', '302', '320'),
  },
  'amazonpay/url/build': {
    ...{ localizador: filled, amount: like(/^\d+(\.\d+)?$/) },
    sistema: oneOf('XMLA2', 'XMLI2', 'QUAYA', 'QUAYI'),
  },
  'googlepay/payment/create': {
    order: { amountOfMoney: { amount: number }, references: { merchantReference: filled } },
    mobilePaymentMethodSpecificInput: {
      ...{ paymentProductId: oneOf(320), encryptedPaymentData: filled },
    },
  },

  'quaylineuser/save': {
    ...{ quaylineUserId: nothingOr(number), memberId: number },
    ...all(filled, 'name lastName1 document'),
    ...all(text, 'lastName2 gender nationality'),
    ...all(text, 'residenceDocument residenceLocalidad residenceLocation residenceProvincia'),
    ...all(moment, 'birthdate expirationDoc'),
    ...all(flag, 'residenceBonif residenceValidated'),
    ...{ docType: oneOf('D', 'P', 'N'), residenceValidatedResponse: anything },
    userType: oneOf('PROPIO', 'OTHER', 'MINOR', 'VEHICLE'),
  },
  'quaylinevehicle/save': {
    ...{ quaylineVehicleId: nothingOr(number), memberId: number },
    ...all(filled, 'vehicleLicense vehicleType'),
    ...all(text, 'vehicleBrand vehicleModel'),
  },
  'quayline/save': {
    ...{ quaylineId: nothingOr(number), quaylinePaymentId: nothingOr(number) },
    ...all(number, 'quaylineUserId quaylineVehicleId memberId'),
    ...{ alias: filled, enabled: flag, promocode: text },
    // Whoever is invited to a card.
    inviteMail: (value, { enabled }) => (enabled ? text : filled)(value),
  },
  'quayline/blocked': { enabled: flag, blockedUser: text },
  'quayline/update-promocode': { promocode: filled, quaylineIds: anything },
  'quaylinepayment/create': {
    ...all(filled, 'memberId emailAddress phoneNumber'),
    tipoPago: oneOf('CARD', 'PAYPAL'),
  },
  'quaylinepayment/update-error-payment': {
    ...all(number, 'paymentId quaylinePayRegistryId'),
    paymentStatus: oneOf('9'),
  },

  'loyalty/user/member/exchanges/change': exchange(oneOf(null), oneOf(0)),
  'loyalty/user/member/exchanges/activation': exchange(oneOf('RewardOffer'), number, {
    payments: {
      ...all(oneOf(0), 'currency_id currency_quantity'),
      loyalty_units: [{ loyalty_unit_id: oneOf(12), loyalty_unit_quantity: oneOf(1) }],
    },
  }),
  'loyalty/nsg/members/transfer/loyalty-units': {
    transferLoyaltyUnitsRequest: {
      ...{ dni: like(/^[^a-z\s]+$/), firstname: oneOf(' ') },
      loyalty_unit: { loyalty_unit_id: oneOf(13), loyalty_unit_quantity: number },
    },
  },
  'loyalty/user/members/deposits/resend': { lcpinteractionId: number, to: filled },
  'loyalty/user/member/dataall': {
    requestData: {
      ...{ companyId: oneOf(7), customerId: number },
      data: [
        {
          ...{ data: savedItem, form_sd: filled, method: oneOf('POST', 'PUT', 'DELETE') },
          customer_data_id: (value, { method }) =>
            number(value) || (value === undefined && method !== 'DELETE'),
        },
      ],
    },
  },
  // A record may lack what the member has never told.
  'loyalty/user/members/member-address': {
    dataMember: { member: { companyId: oneOf(7) }, address: [{}] },
    ...all(oneOf(true), 'normalize additionalData'),
  },
  altaclub: {
    ...all(filled, 'nombre apellido1 tipoDoc numDoc sexo fechaNacimiento email password'),
    ...all(filled, 'nacionalidad agente agentePassword enrolador telefono prefijoTelefono'),
    ...all(text, 'apellido2 fechaExpiracion municipioResidencia origen destino'),
    ...{ coms: flag, residencia: number },
  },
  bajaclub: { ...all(filled, 'memberId token docId'), cause: anything, otroMessage: text },
};

/** Nobody guesses what a request has left out. */
export const refuseUntold: MiddlewareHandler = async (context, next) => {
  const { path } = context.req;
  const told = Object.entries(requests).find(([of]) => `${path}/`.startsWith(`/api/${of}/`))?.[1];
  if (told) {
    const body = parsed(await context.req.text());
    const wrong = [...wrongIn(Object.assign({}, context.req.query(), body), told)].join(', ');
    if (wrong) {
      console.error(`Wrong or missing in ${path}: ${wrong}`);
      throw refusal('400', `Wrong or missing: ${wrong}`);
    }
  }
  await next();
};
