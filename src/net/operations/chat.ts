import { socket } from '../operation';
import { socketReply } from '../shapes';

export const chat = {
  /** `mtp` above 1 also runs as a bullet comment. */
  sendWorldChatContent: socket(3, socketReply(), (cn: string, mtp: number) => ({ cn, mtp })),
};
