import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom, type Subscription } from 'rxjs';
import type { World } from '../../../../sandbox/world.ts';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import { BrowserDevice } from '../../core/device/browser-device';
import { NetworkService } from '../../core/device/network.service';
import { UpdateCheckService } from './update-check.service';

describe('whether the app needs an update, asked while its first page still loads', () => {
  let world: World;
  let updates: UpdateCheckService;
  let running: Subscription;

  const questions = () => world.requests.filter(({ path }) => path.includes('need-update')).length;

  beforeEach(async () => {
    ({ world } = startSandbox());
    world.switches.needUpdate = true;
    await startCore(provideTranslateService());
    updates = TestBed.inject(UpdateCheckService);
    running = updates.askAhead().subscribe();
  });
  afterEach(() => running.unsubscribe());

  it('is asked once, and known when the page is there', async () => {
    running.add(TestBed.inject(NetworkService).initialize().subscribe());
    await expect.poll(questions).toBe(1);
    expect(await firstValueFrom(updates.needsUpdate())).toBe(true);
    expect(questions()).toBe(1);
  });

  it('is asked once by somebody who tries to leave a page several times', async () => {
    world.interruptions.push({ path: 'need-update', delay: 300 });
    const firstTry = updates.needsUpdate().subscribe();
    await expect.poll(questions).toBe(1);
    firstTry.unsubscribe();
    expect(await firstValueFrom(updates.needsUpdate())).toBe(true);
    expect(questions()).toBe(1);
  });

  it('is asked again when the network was lost meanwhile', async () => {
    const lost = { path: 'need-update', connection: 'lost' } as const;
    world.interruptions.push(lost);
    running.add(TestBed.inject(NetworkService).initialize().subscribe());
    await expect.poll(questions).toBe(1);
    expect(await firstValueFrom(updates.needsUpdate())).toBe(false);

    const phone = TestBed.inject(BrowserDevice);
    phone.online = false;
    world.interruptions.length = 0;
    phone.online = true;
    expect(await firstValueFrom(updates.needsUpdate())).toBe(true);
  });
});
