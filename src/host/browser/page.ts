import type { WebPage } from '../host';
import type { BrowserScreen } from './BrowserScreen';
import { schemeOf } from './network';

const isWebAddress = (address: string) => ['http:', 'https:'].includes(schemeOf(address));

/** Opens a page in a window of its own, which has no access to the game. */
export function openPage(address: string) {
  if (isWebAddress(address)) window.open(address, '_blank', 'noopener,noreferrer');
}

/**
 * Shows a page over the game, without access to it. A browser does not tell when the page goes to an address of another
 * scheme, so the page posts that address as a message instead. The cross always closes it.
 */
export function showPage(screen: BrowserScreen, page: WebPage) {
  const over = document.createElement('div');
  const frame = document.createElement('iframe');
  const cross = document.createElement('button');

  const close = () => {
    removeEventListener('message', listen);
    over.remove();
  };
  const listen = ({ source, data }: MessageEvent) => {
    if (source !== frame.contentWindow || schemeOf(String(data)) !== `${page.closeScheme}:`) return;
    close();
    page.onClose();
  };
  cross.onclick = () => {
    close();
    page.onClose();
  };

  if (!isWebAddress(page.address)) {
    setTimeout(() => page.onError());
    return close;
  }
  Object.assign(over.style, { position: 'absolute', top: '0', width: '100%', height: '100%', background: '#fff3da' });
  // The page and its cross stay below the phone's notch.
  Object.assign(over.style, { boxSizing: 'border-box', borderTop: 'env(safe-area-inset-top) solid #fff3da' });
  Object.assign(frame.style, { width: '100%', height: '100%', border: 'none' });
  Object.assign(cross.style, {
    position: 'absolute',
    top: '12px',
    right: '12px',
    width: '44px',
    height: '44px',
    font: 'bold 24px sans-serif',
    color: '#fff',
    background: '#f26d5b',
    border: '3px solid #c3402f',
    borderRadius: '50%',
  });
  cross.textContent = '✕';
  frame.setAttribute('sandbox', 'allow-scripts allow-forms');
  frame.referrerPolicy = 'no-referrer';
  frame.src = page.address;
  addEventListener('message', listen);
  over.append(frame, cross);
  screen.frame.append(over);
  return close;
}
