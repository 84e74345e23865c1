type Handler = () => void;

/** Keeps who waits for an asset. */
export class EventSystem {
  private count = 0;
  private readonly handlers = new Map<number, Handler>();

  registerAssetHandler(handler: Handler) {
    this.handlers.set(++this.count, handler);
  }

  notifyAssetLoadComplete(handler: Handler) {
    const entry = [...this.handlers].find(([, other]) => other === handler);
    if (entry) this.handlers.delete(entry[0]);
  }
}
