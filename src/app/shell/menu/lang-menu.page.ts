import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { MenuController } from '@ionic/angular/menu-controller';
import { NavController } from '@ionic/angular/nav-controller';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { flagOf, languages } from '../../core/language/languages';
import { StorageService } from '../../core/storage/storage.service';
import { MenuBackComponent } from './menu-back.component';

/** Where the traveller chooses the language of the app. */
@Component({
  selector: 'app-lang-menu',
  imports: [IonContent, MenuBackComponent, TranslatePipe],
  template: `
    <ion-content>
      <div class="page">
        <app-menu-back [title]="'BURGER_MENU.SCREENS.LANG.TEXT_6' | translate" />
        <div class="card">
          @for (language of languages; track language) {
            <button type="button" class="row" (click)="toggleLanguage(language.code)">
              <img [src]="flagOf(language.code)" alt="" />
              {{ language.name | translate }}
            </button>
          }
        </div>
      </div>
    </ion-content>
  `,
  styleUrl: './menu.scss',
})
export class LangMenuPage {
  private readonly translate = inject(TranslateService);
  private readonly storage = inject(StorageService);
  private readonly menu = inject(MenuController);
  private readonly navigation = inject(NavController);

  protected readonly languages = languages;
  protected readonly flagOf = flagOf;

  protected toggleLanguage(code: string): void {
    this.translate.use(code);
    localStorage.setItem('lang', code);
    void this.menu.close();
    void this.navigation.navigateRoot('/tabs');
    this.storage.setLang(code);
  }
}
