import { Component } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

/** Invites a guest to sign in. */
@Component({
  selector: 'app-path-login',
  imports: [IconComponent, RouterLink, TranslatePipe],
  template: `
    <a class="card row" routerLink="/login">
      <corvenna-icon name="corvenna-clock" />
      <span class="grow">
        <strong>{{ 'TAKE_YOU.GO_TO_LOGIN.TEXT_1' | translate }}</strong>
        <span class="quiet small">{{ 'TAKE_YOU.GO_TO_LOGIN.TEXT_2' | translate }}</span>
      </span>
      <corvenna-icon name="corvenna-arrow-right" />
    </a>
  `,
  styles: `
    .row {
      background: var(--paper);
      text-decoration: none;
    }

    .grow > * {
      display: block;
    }
  `,
})
export class PathLoginComponent {}
