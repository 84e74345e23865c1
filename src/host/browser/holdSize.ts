/** Milliseconds until a keyboard has closed, and the finger that has closed it by a tap beside it is up. */
const CLOSES = 400;
/** Pixels between the field and the keyboard. */
const ROOM = 12;

let closing: ReturnType<typeof setTimeout> | undefined;

/**
 * Many keyboards make the page smaller. The frame of the game keeps its size until the returned call, and moves up until
 * the field shows. Who turns the phone has finished with the field.
 */
export function holdSize({ style, clientWidth, clientHeight }: HTMLElement, field: HTMLElement) {
  clearTimeout(closing);
  const page = document.documentElement;
  const width = page.clientWidth;
  const end = field.offsetTop + field.offsetHeight + ROOM;
  const fit = () => {
    if (page.clientWidth !== width) field.blur();
    else style.top = `${Math.min(0, page.clientHeight - end)}px`;
  };
  Object.assign(style, { bottom: 'auto', boxSizing: 'border-box' });
  Object.assign(style, { height: `${clientHeight}px`, minWidth: `${clientWidth}px` });
  fit();
  addEventListener('resize', fit);
  return () => {
    removeEventListener('resize', fit);
    closing = setTimeout(() => Object.assign(style, { top: '0', bottom: '0', height: '', minWidth: '' }), CLOSES);
  };
}
