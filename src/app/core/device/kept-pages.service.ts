import { inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';

interface KeptPage {
  readonly url: string;
  readonly ref: { destroy(): void };
  unlistenEvents(): void;
}

/** The mobile kit's own, which has no operation for taking pages away that lie below. */
interface PageStack {
  views: readonly KeptPage[];
  readonly runningTask?: Promise<unknown>;
  getActiveView(): KeptPage | undefined;
}

/** The pages that the mobile kit keeps alive under the one on screen, for the way back. */
@Service()
export class KeptPagesService {
  private readonly navigation = inject(NavController);

  /** The tabs apart: all ways lead back to them. */
  below(): readonly KeptPage[] {
    const { stack } = this;
    const onScreen = stack?.getActiveView();
    return stack?.views.filter((page) => page !== onScreen && page.url !== '/tabs') ?? [];
  }

  /** The way back ends then where the page on screen began. */
  async takeAway(pages = this.below()): Promise<void> {
    const { stack } = this;
    const left = this.below().filter((page) => pages.includes(page));
    if (!stack || !left.length) return;
    stack.views = stack.views.filter((page) => !left.includes(page));
    // One of them may still be seen while the next page slides in, which is about to begin.
    await new Promise((resolve) => setTimeout(resolve));
    while (stack.runningTask) await stack.runningTask;
    for (const page of left) {
      page.ref.destroy();
      page.unlistenEvents();
    }
  }

  private get stack(): PageStack | undefined {
    let outlet = this.navigation['topOutlet'];
    while (outlet?.parentOutlet) outlet = outlet.parentOutlet;
    return outlet?.['stackCtrl'];
  }
}
