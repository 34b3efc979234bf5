import { Component, input } from '@angular/core';

/** The photo of a member. Without one, the first letter of their name stands in its place. */
@Component({
  selector: 'app-avatar',
  template: `
    @if (photo()) {
      <img [src]="photo()" alt="" />
    } @else {
      {{ name().charAt(0) }}
    }
  `,
  styles: `
    :host {
      display: grid;
      flex: none;
      place-items: center;
      box-sizing: border-box;
      inline-size: 56px;
      block-size: 56px;
      overflow: hidden;
      border: 2px solid var(--paper);
      border-radius: 50%;
      background: var(--sea-100);
      color: var(--sea-700);
      font-size: 22px;
      font-weight: 760;
    }

    img {
      inline-size: 100%;
      block-size: 100%;
      object-fit: cover;
    }
  `,
  host: { 'aria-hidden': 'true' },
})
export class AvatarComponent {
  readonly photo = input('');
  readonly name = input.required<string>();
}
