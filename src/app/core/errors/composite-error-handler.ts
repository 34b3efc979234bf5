import { ErrorHandler, inject, Injectable, InjectionToken } from '@angular/core';

/** Who wants to hear of errors that nobody has dealt with; provided with `multi`. */
export const CUSTOM_ERROR_HANDLERS = new InjectionToken<readonly ErrorHandler[]>(
  'CUSTOM_ERROR_HANDLERS',
);

@Injectable()
export class CompositeErrorHandler implements ErrorHandler {
  private readonly handlers = inject(CUSTOM_ERROR_HANDLERS);

  handleError(error: unknown): void {
    for (const handler of this.handlers) {
      try {
        handler.handleError(error);
      } catch (failure) {
        console.error('Error in error handler:', failure);
      }
    }
  }
}
