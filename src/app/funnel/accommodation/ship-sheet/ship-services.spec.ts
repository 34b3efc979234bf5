import { shipServices } from './ship-services';

it('the services of a ship are named by its sheet, the ones on the phone first', () => {
  const services = shipServices({
    servicios: [{ tituloInternet: 'Wi-Fi' }, { tituloPiscina: '' }, { tituloPMR: 'Lift' }],
    serviciosSmart: [{ tituloTv: 'Films' }, { tituloInternet: 'Internet' }, { tituloNuevo: 'New' }],
  });
  expect(services).toEqual([
    { icon: 'corvenna-ship-service-movie-tv', label: 'Films' },
    { icon: 'corvenna-ship-service-wifi', label: 'Wi-Fi' },
    { icon: 'corvenna-description-pet', label: 'New' },
    {
      icon: 'corvenna-ship-service-discapacity',
      label: 'Lift',
      text: 'CHECKOUT.PASSENGER.ESPECIAL_ASSISTANCES.ITEM_8',
    },
  ]);
});
