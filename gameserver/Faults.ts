/** What goes wrong with an answer. */
export type Fault =
  /** No answer comes. */
  | 'drop'
  /** The request is carried out twice, and the second answer comes. */
  | 'repeat'
  /** The answer is empty, or cannot be read. */
  | 'empty'
  | 'garble'
  /** The answer comes so many milliseconds later. */
  | { delay: number }
  /** Another HTTP status, or over the socket no answer; or this result code, and the request is not carried out. */
  | { status: number }
  | { refuse: number };

/** The name under which any fault makes a new line close as soon as it has opened. */
export const LINE = 'line';

/** The faults that tests order, by command, path or message id. */
export class Faults {
  private readonly ordered = new Map<string, { fault: Fault; times: number }>();

  /** For so many of the next answers; `*` stands for all names without a fault of their own. */
  set(name: string | number, fault: Fault, times = Number.POSITIVE_INFINITY) {
    this.ordered.set(String(name), { fault, times });
  }
  clear() {
    this.ordered.clear();
  }

  has(name: string) {
    return this.ordered.has(name);
  }

  /** The fault of this answer. */
  next(name: string) {
    const key = this.ordered.has(name) ? name : '*';
    const order = this.ordered.get(key);
    if (!order) return null;
    if (--order.times <= 0) this.ordered.delete(key);
    return order.fault;
  }
}
