import { service } from '../core/service';
import type { User } from './User';

const kept = service(() => ({ user: null as User | null }));

/** Who plays: null before the first login and after a logout. Features ask `UserSystem`, which logs him in and out. */
export const hostUser = () => kept().user;
export function setHostUser(user: User | null) {
  kept().user = user;
}
