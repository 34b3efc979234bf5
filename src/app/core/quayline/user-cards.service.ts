import { inject, Service } from '@angular/core';
import { defer, map, type Observable } from 'rxjs';
import { DeviceService } from '../device/device.service';
import { api, CommunicationService, type Query } from '../http/communication.service';
import { whole } from '../http/whole-answer';
import { UserDataPersService } from '../member/user-data-pers.service';
import type {
  QuaylineCardRequest,
  QuaylineHolder,
  QuaylineVehicle,
  ResidenceRequest,
  VehicleDispoAnswer,
  VehicleDispoRequest,
} from './card-requests';
import { cardOf, type QuaylineCard, type QuaylineCardRecord } from './quayline-card';

/** The cards of the card service, their holders and vehicles, for whoever is signed in. */
@Service()
export class UserCardsService {
  private readonly communication = inject(CommunicationService);
  private readonly users = inject(UserDataPersService);
  private readonly device = inject(DeviceService);

  /** The signed-in member's cards, unless another member's are asked for. */
  getListCardData(memberId?: number): Observable<readonly QuaylineCard[]> {
    return this.checkQuayline(memberId).pipe(map((records) => records.map(cardOf)));
  }

  /** The same as the server sends them, with the document of who manages each card. */
  checkQuayline(memberId?: number): Observable<readonly QuaylineCardRecord[]> {
    return defer(() => {
      const { customerId } = this.users.userData;
      const path = api`quayline/cards/${memberId ?? customerId}`;
      return this.communication.get<QuaylineCardRecord[]>(path, this.reader(), 'list');
    });
  }

  getCardById(id: number): Observable<QuaylineCard> {
    return this.communication
      .get<QuaylineCardRecord>(api`quayline/card/${id}`, this.reader())
      .pipe(whole('quayline/card', ['quaylineId']), map(cardOf));
  }

  /** The holder comes first, and the vehicle of a vehicle's card before the holder. */
  saveDataCard(card: QuaylineCardRequest): Observable<QuaylineCardRecord> {
    return this.communication
      .post<QuaylineCardRecord>(api`quayline/save?token=${this.users.userData.token}`, card)
      .pipe(whole('quayline/save', ['quaylineId']));
  }

  /** In the name of who blocks it; without a name it can be used again. */
  blockCard({ quaylineId, enabled }: QuaylineCard, blockedUser: string): Observable<unknown> {
    const { token } = this.users.userData;
    const change = { enabled, blockedUser };
    return this.communication.post(
      api`quayline/blocked/${quaylineId}?token=${token}`,
      change,
      'text',
    );
  }

  removeCard({ quaylineId }: QuaylineCard): Observable<unknown> {
    return this.communication.delete(api`quayline/remove/${quaylineId}`, undefined, 'text');
  }

  /** To the address that the card was made for. */
  reSendInvitation({ quaylineId }: QuaylineCard): Observable<unknown> {
    const { token } = this.users.userData;
    return this.communication.get(api`quayline/send-invitation/${quaylineId}`, { token }, 'text');
  }

  saveUserData(holder: QuaylineHolder): Observable<QuaylineHolder> {
    return this.communication
      .post<QuaylineHolder>(api`quaylineuser/save`, holder)
      .pipe(whole('quaylineuser/save', ['quaylineUserId']));
  }

  saveVehicleData(vehicle: QuaylineVehicle): Observable<QuaylineVehicle> {
    return this.communication
      .post<QuaylineVehicle>(api`quaylinevehicle/save`, vehicle)
      .pipe(whole('quaylinevehicle/save', ['quaylineVehicleId']));
  }

  /** Asks the register of residents about a traveller to Formentera. Only "001" says yes. */
  validateResidence(resident: ResidenceRequest): Observable<string> {
    const trip = {
      destino: 'FOR',
      fecha: '',
      origenVta: '',
      destinoVta: '',
      fechaVta: '',
      horaVta: '',
    };
    return this.communication.post(
      api`quaylineuser/validate-residencia/${0}`,
      { ...resident, ...trip, origen: 'IBZ' },
      'text',
    );
  }

  getDispoDataVehicle(request: VehicleDispoRequest): Observable<VehicleDispoAnswer> {
    return this.communication.post(api`quaylinevehicle/dispo`, request);
  }

  /** Whether a trip with one of the member's cards could not be charged. */
  getDispoQR(): Observable<{ readonly hasPaymentError: boolean }> {
    const { customerId, userData } = this.users.userData;
    return this.communication.get(
      api`quaylinepayment/error-payment/${userData.numDoc}/${customerId}`,
    );
  }

  private reader(): Query {
    return { system: this.device.getPlatformByDefault(), token: this.users.userData.token };
  }
}
