import { Component, input, signal } from '@angular/core';

/** The sea, before anything has arrived: a picture of the app's own, then the editors', then the film. */
@Component({
  selector: 'app-home-hero',
  template: `
    @if (picture(); as picture) {
      <img [src]="picture" alt="" />
    }
    @if (film(); as film) {
      <video
        [class.playing]="isPlaying()"
        [src]="film"
        [muted]="true"
        autoplay
        loop
        playsinline
        aria-hidden="true"
        (playing)="isPlaying.set(true)"
      ></video>
    }
    @if (title()) {
      <p>{{ title() }}</p>
    }
  `,
  styleUrl: './home-hero.component.scss',
})
export class HomeHeroComponent {
  readonly title = input('');
  readonly picture = input<string>();
  readonly film = input<string>();

  protected readonly isPlaying = signal(false);
}
