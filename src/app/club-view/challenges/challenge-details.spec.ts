/*
 * Renders the dialog for the challenge of inviting friends, presses its button and checks both the
 * copied link and the changed label. A fake clipboard collects the texts, so no browser permission
 * is needed.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { startCore } from '../../../testing/core';
import { signIn } from '../../../testing/members';
import { startSandbox } from '../../../testing/sandbox';
import { ChallengeId, EVERYTHING } from '../../core/club/communication';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { Clipboard } from '../../core/device/clipboard';
import { ChallengeDetailsComponent } from './challenge-details.component';

it('an invitation is copied with the code of the member who invites', async () => {
  localStorage.clear();
  startSandbox();
  const copied: string[] = [];
  await startCore(provideTranslateService({ lang: 'en' }), {
    provide: Clipboard,
    useValue: { write: async (text: string) => copied.push(text) },
  });
  await signIn();
  const all = await firstValueFrom(TestBed.inject(LoyaltyService).customerList(EVERYTHING));

  const details = TestBed.createComponent(ChallengeDetailsComponent);
  const challenge = all.find((one) => one.communication_id === ChallengeId.shareFriends);
  details.componentRef.setInput('challenge', challenge);
  // The input has to be rendered before the steps can be counted: three are expected, one of them
  // chosen.
  await details.whenStable();
  const element: HTMLElement = details.nativeElement;
  expect(element.querySelectorAll('.answer')).toHaveLength(3);
  expect(element.querySelectorAll('.answer.chosen')).toHaveLength(1);

  const button = element.querySelector<HTMLElement>('footer button')!;
  button.click();
  // Sharing is asynchronous, hence the waiting. The link must end in the member's own code, here
  // CORV100001.
  await vi.waitFor(() => expect(copied).toEqual([expect.stringMatching(/=CORV100001$/)]));
  // No translations are provided, so the button shows the key of its text.
  await vi.waitFor(() => expect(button.textContent).toContain('BUTTON2-1'));
});
