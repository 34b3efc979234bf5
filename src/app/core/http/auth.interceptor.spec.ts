import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { firstValueFrom } from 'rxjs';
import type { Sandbox } from '../../../../sandbox/sandbox.ts';
import { startCore } from '../../../testing/core';
import { signIn } from '../../../testing/members';
import { startSandbox } from '../../../testing/sandbox';
import { AppConfigurationService } from '../configuration/app-configuration.service';
import { AuthService } from '../login/auth.service';
import { UserDataPersService } from '../member/user-data-pers.service';
import { HomeService } from '../start/home.service';
import { AuthInterceptor } from './auth.interceptor';
import { CommunicationService } from './communication.service';

let sandbox: Sandbox;

beforeEach(async () => {
  localStorage.clear();
  sandbox = startSandbox();
  await startCore();
});

async function credentialFor(address: string): Promise<string | undefined> {
  await firstValueFrom(TestBed.inject(CommunicationService).get(address)).catch(() => undefined);
  return sandbox.world.requests.at(-1)?.headers['authorization'];
}

it('gives each server the credential that it wants, and no other server any', async () => {
  const pair = { user: '12345678Z', password: 'velero1' };
  await firstValueFrom(TestBed.inject(AuthService).loginClub(pair));

  expect(await credentialFor('/api/login-config')).toMatch(/^Bearer 100001-\d$/);
  expect(await credentialFor('/content/structured-contents/1001')).toMatch(/^Basic /);
  expect(await credentialFor('/api/auth/login')).toBeUndefined();
  await firstValueFrom(TestBed.inject(HomeService).versionApp('3.10.240'));
  expect(sandbox.world.requests.at(-1)).toMatchObject({ path: '/api/version' });
  expect(sandbox.world.requests.at(-1)?.headers['authorization']).toBeUndefined();
  expect(await credentialFor('/elsewhere/api/login-config')).toBeUndefined();
});

it('signs out only who holds the token that a server refuses, and says so once', async () => {
  const auth = TestBed.inject(AuthService);
  const users = TestBed.inject(UserDataPersService);
  const ended = vi.fn();
  auth.sessionEnded$.subscribe(ended);
  sandbox.world.interruptions.push(
    { path: 'content', status: 401 },
    { path: 'login-config', delay: 600, status: 401 },
  );
  const ask = () => credentialFor('/api/login-config');

  await signIn();
  await credentialFor('/content/structured-contents/1001');
  const late = ask();
  await signIn('41520964F');
  await late;
  expect([users.userData.userData.numDoc, ended.mock.calls.length]).toEqual(['41520964F', 0]);

  await Promise.all([ask(), ask()]);
  expect([users.isLogged, ended.mock.calls.length]).toEqual([false, 1]);
  await vi.waitFor(() => expect(TestBed.inject(Router).url).toBe('/login'));
});

it.each<[string, number]>([
  ['ahead', -2],
  ['behind', 2],
])('renews a token once the servers refuse it, on a phone whose clock is %s', async (_, hours) => {
  const { world } = sandbox;
  // A token holds for one.
  const now = Date.now() + hours * 3_600_000;
  world.stoppedAt = new Date(now);
  await signIn();
  const logins = () => world.requests.filter(({ path }) => path === '/api/loginclub').length;
  const ask = () => {
    const { customerId, token } = TestBed.inject(UserDataPersService).userData;
    const query = { customerId, token, fechaInicio: '01/01/2027' };
    return firstValueFrom(TestBed.inject(CommunicationService).get('/api/reservasusuario', query));
  };
  await ask();
  await ask();
  expect(logins()).toBe(1);

  world.stoppedAt = new Date(now + 61 * 60_000);
  await Promise.all([ask(), ask(), ask()]);
  expect(logins()).toBe(2);
  expect(TestBed.inject(UserDataPersService).isLogged).toBe(true);
});

it('lets the login of the service account through at any address, or a renewal waits for itself', () => {
  const configuration = TestBed.inject(AppConfigurationService);
  vi.spyOn(configuration, 'get').mockReturnValue('https://booking.example/rest/' as never);
  const interceptor = TestBed.inject(AuthInterceptor);
  expect(interceptor.isSkipAuth('https://booking.example/rest/auth/login')).toBe(true);
  expect(interceptor.isSkipAuth('https://booking.example/rest/login-config')).toBe(false);
});
