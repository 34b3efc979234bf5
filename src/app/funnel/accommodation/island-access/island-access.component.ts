import { Component, computed, inject, input } from '@angular/core';
import { IonModal } from '@ionic/angular/ion-modal';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AppConfigurationService } from '../../../core/configuration/app-configuration.service';
import { currentLanguage } from '../../../core/language/current-language';
import { IconComponent } from '../../../ui-kit/icon/icon.component';

/** In summer a motor vehicle needs leave to enter Formentera. */
@Component({
  selector: 'app-modal-info',
  imports: [IconComponent, IonModal, TranslatePipe],
  templateUrl: './island-access.component.html',
  styleUrl: './island-access.component.scss',
})
export class IslandAccessComponent {
  private readonly translate = inject(TranslateService);
  private readonly council = inject(AppConfigurationService).get('consellInsular');

  readonly isOpen = input(false);

  protected readonly picture = this.council.img;
  protected readonly page = computed(
    () => this.council[currentLanguage(this.translate) as keyof typeof this.council],
  );
}
