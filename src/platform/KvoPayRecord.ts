/** The fields of a payment that are signed. */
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

/** A payment for a host's Kvo kit. It contains the session, so it must never be logged. */
export interface KvoPayRecord extends SignedPayment {
  sign: string;
  /** The session, by which the game server finds the player when the platform tells it of the payment. */
  memo: string;
  gameName: string;
  zoneId: string;
  nick: string;
  areaName: string;
  paychannel: string;
  /** 1 once the host has the money. */
  isPay?: number;
  /** Called when the host is asked for the money. */
  asked?(): void;
  /** Called when WeChat has the money, before the payment has ended. */
  paid?(): void;
  success(request?: KvoPayRecord): void;
  /** With `isPay` set the money was taken, so the goods still have to be asked for. */
  fail(error?: unknown): void;
  complete(end?: { cpOrderId: string }): void;
}
