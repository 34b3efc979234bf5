import { inject, Service } from '@angular/core';
import { from, Observable } from 'rxjs';
import { StatusBar, type StatusBarStyle } from './status-bar';

/** Each call acts at once and never fails: the stream only tells when the bar has changed. */
@Service()
export class StatusBarService {
  private readonly bar = inject(StatusBar);

  setBackgroundColor(color = '#008193'): Observable<void> {
    return quietly(this.bar.setBackgroundColor(color));
  }

  setStyle(style: StatusBarStyle): Observable<void> {
    return quietly(this.bar.setStyle(style));
  }

  setOverlay(): Observable<void> {
    return quietly(this.bar.overlay());
  }
}

function quietly(change: Promise<void>): Observable<void> {
  return from(change.catch((error) => console.warn('Status Bar Service', error)));
}
