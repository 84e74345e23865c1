import type { Id } from '../core/tables/Id';
import { User_base } from '../core/tables/User_base';
import { UserSystem } from '../net/UserSystem';

/** What the battle screen shows of the fighter on one side. */
export interface AttackerDisplay {
  name: string;
  /** The address of a player's picture, or the name of a picture in `atlas`. */
  picture: string;
  /** 0 for a monster. */
  userId: Id;
  atlas?: string;
}

/** The display of the player's own hero. */
export function ownDisplay(): AttackerDisplay {
  const user = UserSystem.share().hostUser();
  return {
    name: user?.contentBy(User_base.name) ?? '',
    picture: user?.contentBy(User_base.avatar_url) ?? '',
    userId: user?.contentBy(User_base.id) ?? 0,
  };
}
