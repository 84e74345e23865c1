import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { newPlayer, type Player } from './Player';

const FIRST_ID = 10_001;

/** All players, each in a file of its own; without a folder only in memory. */
export class Players {
  private readonly byId = new Map<number, Player>();

  constructor(private readonly folder: string | null) {
    if (!folder || !existsSync(folder)) return;
    for (const file of readdirSync(folder)) {
      const [, id] = /^(\d+)\.json$/.exec(file) ?? [];
      if (id) this.load(Number(id), join(folder, file));
    }
  }

  private load(id: number, file: string) {
    try {
      const player: Player = { revision: 0, answers: [], ...JSON.parse(readFileSync(file, 'utf8')) };
      player.user = Object.assign({ dd: {}, dt: 0 }, player.user);
      if (player.id !== id) throw new Error('it holds no such player');
      this.byId.set(id, player);
    } catch (error) {
      console.error(`${file} is damaged and left as it is:`, error);
    }
  }

  all() {
    return this.byId.values();
  }
  get(id: number) {
    return this.byId.get(id);
  }
  bySession(session: string) {
    return this.find((player) => player.session === session);
  }
  /** The player who logs in with this account, new if need be. */
  ofAccount(account: string, now: number) {
    return this.find((player) => player.account === account) ?? newPlayer(this.freeId(), account, now);
  }
  /** A file can be damaged, or that of a player who has come to another server with this folder. */
  private freeId() {
    let id = FIRST_ID;
    while (this.byId.has(id) || (this.folder && existsSync(join(this.folder, `${id}.json`)))) id++;
    return id;
  }
  private find(test: (player: Player) => boolean) {
    for (const player of this.byId.values()) if (test(player)) return player;
    return undefined;
  }

  /** The file is replaced as a whole, so that a crash leaves the old one or the new one. */
  save(player: Player) {
    if (this.folder) {
      // Somebody may have thrown all of it away.
      mkdirSync(this.folder, { recursive: true });
      const file = join(this.folder, `${player.id}.json`);
      writeFileSync(`${file}.new`, JSON.stringify(player));
      renameSync(`${file}.new`, file);
    }
    this.byId.set(player.id, player);
  }
}
