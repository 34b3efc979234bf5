import {
  Component,
  Directive,
  ElementRef,
  inject,
  signal,
  viewChild,
  ViewContainerRef,
  ViewEncapsulation,
} from '@angular/core';
import { AsyncSubject, Observable } from 'rxjs';

/** The veil over the page, and in it the box that holds a dialog's content. */
@Directive({ host: { '(click)': 'onTap($event)', 'animate.leave': 'leaving' } })
export abstract class ModalHostBase {
  readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  readonly componentPlaceholder = viewChild.required('componentPlaceholder', {
    read: ViewContainerRef,
  });
  readonly cssClass = signal('');
  enableCloseOut = false;

  private readonly close$ = new AsyncSubject<unknown>();

  onClose(): Observable<unknown> {
    return this.close$.asObservable();
  }

  close(value: unknown = false): void {
    this.close$.next(value);
    this.close$.complete();
  }

  closeFromOut(value: unknown = false): void {
    if (this.enableCloseOut) this.close(value);
  }

  protected onTap(event: Event): void {
    if (event.target === this.element) this.closeFromOut(true);
  }
}

@Component({
  selector: 'app-modal',
  template: `<div class="modal-box modal-dark" [class]="cssClass()">
    <ng-container #componentPlaceholder />
  </div>`,
  styleUrl: './modal-host.component.scss',
  encapsulation: ViewEncapsulation.None,
  providers: [{ provide: ModalHostBase, useExisting: ModalComponent }],
})
export class ModalComponent extends ModalHostBase {}

@Component({
  selector: 'app-modal-white',
  template: `<div class="modal-box modal-white" [class]="cssClass()">
    <ng-container #componentPlaceholder />
  </div>`,
  styleUrl: './modal-host.component.scss',
  encapsulation: ViewEncapsulation.None,
  providers: [{ provide: ModalHostBase, useExisting: ModalWhiteComponent }],
})
export class ModalWhiteComponent extends ModalHostBase {}
