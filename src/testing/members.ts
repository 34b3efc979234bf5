/*
 * Signs seeded members in through the app's AuthService, so the TestBed must be configured first;
 * the promise rejects if sign-in fails or completes without a value.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { AuthService } from '../app/core/login/auth.service';

const passwords = {
  '12345678Z': 'velero1',
  '41520964F': 'marina2',
  '47250613B': 'puerto3',
  '36925814G': 'llevant5',
} as const;

/** By their document: Ana, unless another member is named. */
export const signIn = (user: keyof typeof passwords = '12345678Z') =>
  firstValueFrom(TestBed.inject(AuthService).signIn({ user, password: passwords[user] }));
