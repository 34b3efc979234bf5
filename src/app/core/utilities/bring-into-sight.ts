import { wantsLessMotion } from './motion';

/** Pixels between the end of the element and that of the page. */
const ROOM = 16;

/**
 * Scrolls a page on as far as an element has grown beyond its end. The browser's own way would also move a
 * carousel sideways.
 */
export async function bringIntoSight(element: Element): Promise<void> {
  const content = element.closest('ion-content');
  const scroller = await content?.getScrollElement();
  if (!content || !scroller) return;
  const [end, lastSeen] = [element, scroller].map((one) => one.getBoundingClientRect().bottom);
  const hidden = end + ROOM - lastSeen;
  if (hidden > 0) await content.scrollByPoint(0, hidden, wantsLessMotion() ? 0 : 300);
}
