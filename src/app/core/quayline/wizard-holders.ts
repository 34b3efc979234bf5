import { Service } from '@angular/core';
import { DateUtils } from '../utilities/date-utils';
import type { CardHolderData, VehicleCardData } from './wizard-data';
import { WizardHolder } from './wizard-holder';

const neus = { name: 'Neus', firstSurname: 'Prats', secondSurname: 'Oliver' };
const paypal = (cardNumber: string) => ({
  quaylinePaymentId: 0,
  paymentType: 'PAYPAL',
  paymentMethod: 'PAYPAL',
  cardNumber,
  expiryDate: '',
});
const formentera = {
  documentType: '3',
  hasAuthorization: true,
  location: '70244',
  locationDescription: 'Formentera',
  province: 'IB',
};

/** How a further card of the member's own is paid and called. */
@Service()
export class MyDataService extends WizardHolder<CardHolderData> {
  protected override sample(): CardHolderData {
    return {
      ...neus,
      paymentMethod: paypal('neus@example.com'),
      aliasCard: 'Trabajo',
      checked: true,
    };
  }
}

/** Who the member is and where they live, as told for their first card. */
@Service()
export class FirstCardService extends WizardHolder<CardHolderData> {
  protected override sample(): CardHolderData {
    return {
      ...minor(),
      ...neus,
      location: 'IB',
      bonusData: formentera,
    };
  }
}

@Service()
export class AdultDataService extends WizardHolder<CardHolderData> {
  protected override sample(): CardHolderData {
    return {
      name: 'Jaume',
      firstSurname: 'Prats',
      secondSurname: 'Coll',
      personalDocumentType: 'PP',
      personalDocumentNumber: 'XDA000001',
      paymentMethod: paypal('neus@example.com'),
      aliasCard: 'Jaume',
      email: 'jaume@example.com',
      checked: true,
    };
  }
}

@Service()
export class ChildrenDataService extends WizardHolder<CardHolderData> {
  protected override sample(): CardHolderData {
    return minor();
  }
}

@Service()
export class SaveVehicleService extends WizardHolder<VehicleCardData> {
  protected override sample(): VehicleCardData {
    return {
      vehicleType: '1',
      mark: 'SEAT',
      model: 'IBIZA',
      carLicense: '0000BBB',
      paymentMethod: paypal('neus@example.com'),
      aliasCard: 'Furgoneta',
    };
  }
}

function minor(): CardHolderData {
  return {
    scanned: true,
    gender: 'O',
    personalDocumentType: 'PP',
    personalDocumentNumber: 'XDA000002',
    expirationDocumentDate: '01/01/1940',
    birthday: DateUtils.today(),
    nationality: 'ES',
    name: 'Lluc',
    firstSurname: 'Prats',
    secondSurname: 'Vila',
    location: 'BC',
    checked: true,
    resident: true,
  };
}
