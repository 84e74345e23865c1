import { operations } from '../net/operations';

const { queryMessages, rewardByMessage, rewardAllByMessage } = operations;

/** Each game server knows these, so their rows stand in the shared vocabulary. */
export const commands = { queryMessages, rewardByMessage, rewardAllByMessage };
