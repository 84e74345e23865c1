import { User_base } from '../core/tables/User_base';
import { UserSystem } from '../net/UserSystem';

/** Who stands on a side, as the screen shows it. */
export interface AttackerDisplay {
  name: string;
  /** A player's picture, or the name of one in the atlas. */
  picture: string;
  /** 0 for who is no player. */
  userId: number;
  atlas?: string;
}

/** The player. */
export function ownDisplay(): AttackerDisplay {
  const user = UserSystem.share().hostUser();
  return {
    name: user?.contentBy(User_base.name) ?? '',
    picture: user?.contentBy(User_base.avatar_url) ?? '',
    userId: user?.contentBy(User_base.id) ?? 0,
  };
}
