import { isPetService, PetServiceCode } from '../../../booking/codes/extra-codes';
import type { AdditionalService } from '../../../booking/extras/additional-service';
import type { IconName } from '../../../ui-kit/icon/icon.component';

interface PetPlace {
  readonly icon: IconName;
  /** Key of the text that explains it. */
  readonly details: string;
}

const texts = 'IMPROVE_EXPERIENCE.PETS.TEXTS.';
const cabin = 'corvenna-cabin-compartment-pet';

/** Where a pet can travel, by class. Places without texts aren't offered. */
export const petPlaces: Readonly<Record<string, PetPlace | undefined>> = {
  [PetServiceCode.codeG]: { icon: 'corvenna-big-compartment-pet', details: texts + 'TEXT_6' },
  [PetServiceCode.codeP]: { icon: 'corvenna-small-compartment-pet', details: texts + 'TEXT_7' },
  [PetServiceCode.codePA]: { icon: 'corvenna-cabin-compartment-pet-2', details: texts + 'TEXT_8' },
  [PetServiceCode.codePCQ]: { icon: cabin, details: texts + 'TEXT_9' },
  [PetServiceCode.codePCQE]: { icon: cabin, details: texts + 'TEXT_10' },
  [PetServiceCode.codePCD]: { icon: cabin, details: texts + 'TEXT_11' },
  [PetServiceCode.codeVeldrunL]: { icon: cabin, details: texts + 'TEXT_12' },
  [PetServiceCode.codeVeldrunM]: { icon: cabin, details: texts + 'TEXT_13' },
  [PetServiceCode.codeVeldrunS]: { icon: cabin, details: texts + 'TEXT_14' },
  [PetServiceCode.codeVeldrunCab]: { icon: cabin, details: texts + 'TEXT_15' },
};

export const isPetPlace = (service: AdditionalService): boolean =>
  isPetService(service) && petPlaces[service.clase] !== undefined;
