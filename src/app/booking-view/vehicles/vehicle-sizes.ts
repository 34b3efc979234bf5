/*
 * Option lists for form fields, each entry with the value to store, its text and an element id.
 * Small functions build the lists that cars and caravans share, varying just the section of the
 * key or the start of the id.
 */
import { VehicleHeightCode, VehicleLength } from '../../booking/codes/vehicle-codes';

// What the forms for cars and caravans offer. Each `text` is a translation key.

const trailerClasses = ['R1', 'R2', 'R3', 'R4'];
/**
 * 'CAR_SECTION' with R1 gives the text VEHICLE.CAR_SECTION.TRAILER_R1 and the id r1. The ids are
 * the same for both sections.
 */
const trailers = (section: string) =>
  trailerClasses.map((value) => ({
    value,
    text: `VEHICLE.${section}.TRAILER_${value}`,
    id: value.toLowerCase(),
  }));

export const carTrailers = trailers('CAR_SECTION');
export const caravanTrailers = trailers('CARAVAN_SECTION');

/**
 * Values and texts are shared, the ids are not: 'height-' gives height-1 and height-2, 'he' gives
 * he1 and he2.
 */
const roofBoxes = (id: string) => [
  { value: VehicleHeightCode.codeS, text: 'VEHICLE.CAR_SECTION.HEIGHT_1', id: `${id}1` },
  { value: VehicleHeightCode.codeY, text: 'VEHICLE.CAR_SECTION.HEIGHT_2', id: `${id}2` },
];

export const carRoofBoxes = roofBoxes('height-');
export const caravanRoofBoxes = roofBoxes('he');

export const bikeRacks = [
  { value: VehicleLength.lessOneMeter, text: 'VEHICLE.CAR_SECTION.BIKERACK_R1', id: 'bike-r1' },
  { value: VehicleLength.moreOneMeter, text: 'VEHICLE.CAR_SECTION.BIKERACK_R2', id: 'bike-r2' },
];

export const caravanLengths = [
  { value: VehicleLength.length_700cm, text: 'VEHICLE.CARAVAN_SECTION.HEIGHT_1', id: 'h1' },
  { value: VehicleLength.length_800cm, text: 'VEHICLE.CARAVAN_SECTION.HEIGHT_2', id: 'h2' },
];
