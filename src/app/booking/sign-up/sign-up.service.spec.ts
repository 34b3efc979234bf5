import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import type { World } from '../../../../sandbox/world.ts';
import { startCore } from '../../../testing/core';
import { startSandbox } from '../../../testing/sandbox';
import type { SignUpDetails } from './sign-up';
import { SignUpService } from './sign-up.service';

describe('a sign-up whose answer was lost', () => {
  let world: World;
  let signUp: SignUpService;
  const eva: Omit<SignUpDetails, 'phoneNumber'> = {
    ...{ name: 'Eva', lastName1: 'Roca', lastName2: '', gender: 'M', birthDate: '1988-03-07' },
    ...{ email: 'eva@example.com', selectedCou: '34', checkWhatsApp: false, docSelected: 'D' },
    ...{ nationality: 'ESP', home: 5, municipality: '', enrollerCode: '' },
    ...{ origin: '', destination: '' },
  };
  const join = (phoneNumber = '611222333') =>
    firstValueFrom(signUp.singUp({ ...eva, phoneNumber }));

  beforeEach(async () => {
    localStorage.clear();
    ({ world } = startSandbox());
    await startCore(provideTranslateService({ lang: 'en' }));
    signUp = TestBed.inject(SignUpService);
    signUp.setDocument('00000000T');
    signUp.setPassword('Abcd1!');
  });

  it('has succeeded if the club knows the member at the next try', async () => {
    world.interruptions.push({ path: 'altaclub', isCarriedOut: true, status: 504, times: 1 });
    await expect(join()).rejects.toThrow();
    expect(await join()).toBe('OK');
    // Whoever is refused without a lost answer is not asked about.
    expect(await join()).toBe('PHONE_EXIST');
  });

  it('may be refused at the next try', async () => {
    world.interruptions.push({ path: 'altaclub', status: 504, times: 1 });
    await expect(join()).rejects.toThrow();
    expect(await join(world.members.list[0].record.phoneVld)).toBe('PHONE_EXIST');
  });
});
