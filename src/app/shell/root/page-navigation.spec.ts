import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { PageNavigation } from './page-navigation';

it.each([
  ['moves forward to what it leads on to', undefined, 'forward'],
  ['moves back to what it closes for', { animationDirection: 'back' }, 'back'],
  ['just stands there where it opened by itself', { animated: false }, undefined],
] as const)('a page that replaces all others %s', (_way, options, expected) => {
  TestBed.configureTestingModule({
    providers: [provideRouter([]), { provide: NavController, useClass: PageNavigation }],
  });
  const navigation = TestBed.inject(NavController);
  void navigation.navigateRoot('/', options);
  expect(navigation.consumeTransition().animation).toBe(expected);
});
