import { service } from '../core/service';
import type { User } from './User';

const kept = service(() => ({ user: null as User | null }));

/** The player: null before the first login and after a logout. Features read it through `UserSystem`. */
export const hostUser = () => kept().user;
export function setHostUser(user: User | null) {
  kept().user = user;
}
