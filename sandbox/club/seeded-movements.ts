import { texts } from '../languages.ts';
import { customers } from '../members/seeded-members.ts';
import { tripPoints, type Movement } from './points.ts';
import { rewards } from './rewards.ts';

const welcome = texts(
  'Bienvenida al club',
  'Benvinguda al club',
  'Welcome to the club',
  'Bienvenue au club',
  'Benvenuto nel club',
);
const birthday = texts(
  'Regalo de cumpleaños',
  'Regal d’aniversari',
  'Birthday gift',
  'Cadeau d’anniversaire',
  'Regalo di compleanno',
);

export const welcomeGift = (memberId: number, at: Date): Movement => ({
  memberId,
  at,
  points: 50,
  kind: 'OFFER',
  description: welcome,
});

export function seededMovements(daysAgo: (days: number) => Date): Movement[] {
  const { ana, mariaDelMar, pau, claire } = customers;
  const trip = (memberId: number, days: number, points: number, place: string, ticket: string) =>
    ({
      memberId,
      at: daysAgo(days),
      points,
      kind: 'PURCHASE',
      description: tripPoints,
      place,
      ticket,
    }) as const;
  const joined = (memberId: number, days: number) => welcomeGift(memberId, daysAgo(days));

  return [
    joined(ana, 1480),
    trip(ana, 700, 310, 'PALMA', 'CV7K2P'),
    trip(ana, 420, 185, 'BARCELONA', 'CV8M4R'),
    { ...joined(ana, 330), points: 100, description: birthday },
    trip(ana, 290, 240, 'DENIA', 'CV9Q1T'),
    trip(ana, 120, 420, 'BARCELONA', 'CVA3X8'),
    ...rewards.slice(0, 1).map((reward) => ({
      memberId: ana,
      at: daysAgo(90),
      points: -reward.points,
      kind: 'EXCHANGE' as const,
      description: reward.name,
      place: 'REWARDS_WHERE',
    })),
    trip(ana, 61, 165, 'IBIZA', 'CVB5Z2'),
    joined(mariaDelMar, 3900),
    trip(mariaDelMar, 400, 1450, 'IBIZA', 'CV6H3W'),
    trip(mariaDelMar, 80, 980, 'FORMENTERA', 'CVB1N9'),
    joined(pau, 45),
    joined(claire, 700),
    trip(claire, 300, 260, 'SÈTE', 'CV9W6J'),
  ];
}
