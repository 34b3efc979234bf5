import { HttpErrorResponse } from '@angular/common/http';
import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { LoyaltyService } from '../../core/club/loyalty.service';
import { AppConfigurationService } from '../../core/configuration/app-configuration.service';
import { LiferayService } from '../../core/content/liferay.service';

/** What a member needs to invite somebody to the club. */
@Injectable()
export class InviteFriendsService {
  private readonly club = inject(LoyaltyService);
  private readonly contents = inject(LiferayService);
  private readonly configuration = inject(AppConfigurationService);

  /** Where friends join, so that the club knows who has sent them. Fails for a member without a code. */
  getUrl(): Observable<string> {
    return this.club.memberById().pipe(
      map(({ public_code }) => {
        if (!public_code) throw new HttpErrorResponse({ status: 200 });
        return this.configuration.get('inviteFriendsUrl') + public_code;
      }),
    );
  }

  /** Markup of the editors. */
  getData(): Observable<string> {
    return this.contents.getClubInviteFriends();
  }
}
