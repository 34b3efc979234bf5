import { bootstrapApplication } from '@angular/platform-browser';
import { AppComponent } from './app/shell/root/app.component';
import { appConfig } from './app/shell/root/app.config';

bootstrapApplication(AppComponent, appConfig).catch((error) => console.error(error));
