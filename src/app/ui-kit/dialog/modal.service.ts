import {
  ApplicationRef,
  type ComponentRef,
  createComponent,
  EnvironmentInjector,
  inject,
  type InputSignal,
  reflectComponentType,
  Service,
  type Type,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { filter, fromEvent, map, mergeMap, Observable, takeUntil } from 'rxjs';
import { BackKeyService, kitOverlays } from '../../core/device/back-key.service';
import { moveFocus, onceUncovered, rememberFocus } from '../../core/utilities/focus';
import { ignoreHastyTaps } from '../../core/utilities/hasty-taps';
import { pageLeft } from '../../core/utilities/page-left';
import { ModalBase } from './modal-base';
import { ModalComponent, ModalHostBase, ModalWhiteComponent } from './modal-host.component';

/** "white" and "default" take the place of the dialog on top, "internalWhite" lies over it. */
type ModalTheme = 'white' | 'default' | 'internalWhite';

export interface ModalShowOptions<C extends ModalBase> {
  readonly childComponent: Type<C>;
  /** The element's name, where the component doesn't say it. */
  readonly selector?: string;
  /** Given to the component's members of the same name before it is first drawn. */
  readonly parameters?: ModalParameters<C>;
  /** How the box looks: `modal-100` fills the screen; the others stand in its style sheet. */
  readonly cssClass?: string;
  /** A tap beside the box closes the dialog. */
  readonly enableCloseOut?: boolean;
}

type ModalParameters<C> = {
  readonly [K in keyof C]?: C[K] extends InputSignal<infer V> ? V : C[K];
};

type ResultOf<C> = C extends ModalBase<infer R> ? R : never;

@Service()
export class ModalService {
  private readonly application = inject(ApplicationRef);
  private readonly environmentInjector = inject(EnvironmentInjector);
  private readonly backKey = inject(BackKeyService);
  private readonly router = inject(Router);
  /** Open dialogs, the top one last. */
  private readonly hosts: ModalHostBase[] = [];
  private focusNext?: () => void;

  constructor() {
    this.takeSheetsAlong();
  }

  /**
   * Shows the component at once. The stream gives its result once, when it closes itself; it gives
   * nothing when the dialog goes another way, which counts as a refusal.
   */
  show<C extends ModalBase>(
    theme: ModalTheme,
    options: ModalShowOptions<C>,
  ): Observable<ResultOf<C>>;
  show<C extends ModalBase>(
    theme: ModalTheme,
    options: ModalShowOptions<C>,
    onlyClosed: boolean,
  ): Observable<ResultOf<C> | 'closed'>;
  show<C extends ModalBase>(
    theme: ModalTheme,
    options: ModalShowOptions<C>,
    onlyClosed = false,
  ): Observable<unknown> {
    if (theme !== 'internalWhite') this.removeModal();
    const content = this.open(theme === 'default' ? ModalComponent : ModalWhiteComponent, options);
    return onlyClosed ? content.onClose().pipe(map(() => 'closed')) : content.onClose();
  }

  /** Closes the dialog on top, if there is one. Its opener hears nothing. */
  removeModal(): void {
    this.hosts.at(-1)?.close(null);
  }

  private open<C extends ModalBase>(
    hostType: Type<ModalHostBase>,
    options: ModalShowOptions<C>,
  ): C {
    const { childComponent, selector, parameters, cssClass = '', enableCloseOut = false } = options;
    const goBack = this.focusNext ?? rememberFocus();
    const hostRef = createComponent(hostType, { environmentInjector: this.environmentInjector });
    const host = hostRef.instance;
    host.cssClass.set(cssClass);
    host.enableCloseOut = enableCloseOut;
    this.application.attachView(hostRef.hostView);
    // Each lies over what was there, and under the kit's overlays that come later. The one that tells to
    // wait lies over them all, and is about to go.
    const below = kitOverlays().filter(({ localName }) => localName !== 'ion-loading');
    host.element.style.zIndex = below.at(-1)?.style.zIndex || '20000';
    this.modalPlaceholder.append(host.element);
    hostRef.changeDetectorRef.detectChanges();

    const contentRef = createComponent(childComponent, {
      environmentInjector: this.environmentInjector,
      elementInjector: hostRef.injector,
      hostElement: selector ? document.createElement(selector) : undefined,
    });
    host.componentPlaceholder().insert(contentRef.hostView);
    giveParameters(contentRef, parameters);
    contentRef.changeDetectorRef.detectChanges();
    const content = contentRef.instance;

    ignoreHastyTaps();
    this.hosts.push(host);
    this.settle(() => moveFocus(host.element.querySelector('[role=dialog]')));
    const release = this.backKey.holdAsDialog({
      element: host.element,
      answer: () => {
        if (!content.onBackKey()) host.close();
      },
    });
    pageLeft(this.router)
      .pipe(takeUntil(host.onClose()))
      .subscribe(() => {
        if (!content.isMandatory()) host.close(null);
      });

    host.onClose().subscribe(() => {
      release();
      this.hosts.splice(this.hosts.indexOf(host), 1);
      this.settle(goBack);
      host.element.ariaHidden = 'true'; // it is still seen for a moment
      hostRef.destroy();
    });
    // Before any opener can listen: the dialog is gone when its result arrives.
    content.onClose().subscribe(() => host.close());
    return content;
  }

  /** The sheets of the mobile kit lie beside the page too, and would stay over the next one. */
  private takeSheetsAlong(): void {
    fromEvent(document, 'ionModalWillPresent')
      .pipe(
        map(({ target }) => target as HTMLIonModalElement),
        // What went wrong is to be read wherever the traveller is led.
        filter((sheet) => !sheet.classList.contains('error-modal')),
        mergeMap((sheet) => pageLeft(this.router).pipe(map(() => sheet))),
        takeUntilDestroyed(),
      )
      .subscribe((sheet) => void sheet.dismiss());
  }

  private get modalPlaceholder(): HTMLElement {
    return document.querySelector('ion-app') ?? document.body;
  }

  /**
   * Closes the page off or opens it again, and moves the focus, once the traveller sees what has
   * changed: a long page takes its time for that, and lies under the dialog's veil anyway.
   */
  private settle(focusNext: () => void): void {
    this.focusNext = focusNext;
    requestAnimationFrame(() =>
      requestAnimationFrame(() => {
        this.keepPageOutOfReach();
        onceUncovered(() => this.takeFocusAlong());
      }),
    );
  }

  private takeFocusAlong(): void {
    const { activeElement } = document;
    const reachable = this.hosts.at(-1)?.element ?? this.modalPlaceholder;
    const isLeft = activeElement?.closest('.leaving, ion-loading');
    if (isLeft || !reachable.contains(activeElement)) this.focusNext?.();
    this.focusNext = undefined;
  }

  /** For fingers, keys and screen readers alike. Messages may come over a dialog. */
  private keepPageOutOfReach(): void {
    const top = this.hosts.at(-1)?.element;
    let covered = top !== undefined;
    for (const neighbour of this.modalPlaceholder.children as Iterable<HTMLElement>) {
      if (neighbour === top) covered = false;
      neighbour.inert = covered && neighbour.localName !== 'corvenna-pop-message';
      // The kit pulls the focus back into its own overlay otherwise.
      neighbour.classList.toggle('ion-disable-focus-trap', neighbour.inert);
    }
  }
}

function giveParameters<C extends ModalBase>(
  content: ComponentRef<C>,
  parameters: ModalParameters<C> = {},
): void {
  const inputs = reflectComponentType(content.componentType)?.inputs ?? [];
  for (const [name, value] of Object.entries(parameters)) {
    const input = inputs.find(({ propName }) => propName === name);
    if (input) content.setInput(input.templateName, value);
    else Object.assign(content.instance, { [name]: value });
  }
}
