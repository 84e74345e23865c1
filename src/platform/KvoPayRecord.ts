/** What the Kvo platform signs of a payment. */
export interface SignedPayment {
  accountId: string;
  /** In fen. */
  amount: number;
  appId: string;
  /** The game's page on the platform's site. */
  call_back_url: string;
  merchant_url: string;
  channel: string;
  cpOrderId: string;
  subject: string;
  /** When it was ordered, in seconds. */
  timestamp: number;
  wxopenid?: string;
}

/** What a host's Kvo kit carries a payment out by. It holds the session: for the platform alone, never for a log. */
export interface KvoPayRecord extends SignedPayment {
  sign: string;
  /** The session, by which the platform's word finds its player. */
  memo: string;
  gameName: string;
  zoneId: string;
  nick: string;
  areaName: string;
  paychannel: string;
  /** 1 once the host has the money. */
  isPay?: number;
  /** WeChat has the money; how the payment ends is still to come. */
  paid?(): void;
  success(request?: KvoPayRecord): void;
  /** With `isPay` set the money was taken, and the goods have to be asked for. */
  fail(error?: unknown): void;
  complete(end?: { cpOrderId: string }): void;
}
