/** Exchanges texts with the page that frames the game, if it is of this origin. Null without such a page. */
export function parentFrame(origin: string, hear: (text: string) => void) {
  if (parent === window) return null;
  addEventListener('message', (message) => {
    if (message.source === parent && message.origin === origin && typeof message.data === 'string') hear(message.data);
  });
  return (text: string) => parent.postMessage(text, origin);
}
