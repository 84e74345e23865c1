import {
  closeSync,
  copyFileSync,
  existsSync,
  fsyncSync,
  mkdirSync,
  openSync,
  readdirSync,
  readFileSync,
  renameSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { newPlayer, type Player } from './Player';

const FIRST_ID = 10_001;

/**
 * All players, each in a file of its own; without a folder only in memory. Beside it stands what the file held before: who
 * cannot be read any more goes on from there.
 */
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
      this.byId.set(id, read(id, file));
    } catch (error) {
      console.error(`${file} is damaged:`, error);
      this.restore(id, file);
    }
  }
  /** What is damaged is never written over: somebody may still read something in it. */
  private restore(id: number, file: string) {
    try {
      const player = read(id, `${file}.old`);
      const aside = `${file}.damaged-${Date.now()}`;
      copyFileSync(`${file}.old`, `${file}.new`);
      renameSync(file, aside);
      renameSync(`${file}.new`, file);
      this.byId.set(id, player);
      console.error(`${player.user.na} goes on as he was just before. What was damaged is now in ${aside}.`);
    } catch {
      console.error('It stays as it is, and its player begins anew.');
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

  save(player: Player) {
    if (this.folder) {
      // Somebody may have thrown all of it away.
      mkdirSync(this.folder, { recursive: true });
      replace(join(this.folder, `${player.id}.json`), JSON.stringify(player));
    }
    this.byId.set(player.id, player);
  }
}

/** What no player is without. */
const RECORDS = ['user', 'items', 'travelItems', 'refined', 'pets', 'idle', 'parts'] as const;

function read(id: number, file: string) {
  const player: Player = { revision: 0, answers: [], ...JSON.parse(readFileSync(file, 'utf8')) };
  const missing = RECORDS.filter((name) => !player[name] || typeof player[name] !== 'object');
  if (player.id !== id || missing.length) throw new Error(`it holds no such player, or one without ${missing}`);
  player.user = Object.assign({ dd: {}, dt: 0 }, player.user);
  return player;
}

/** As a whole, and on the disk before it takes the old one's place: a crash or a power cut leaves the one or the other. */
function replace(file: string, text: string) {
  const draft = openSync(`${file}.new`, 'w');
  try {
    writeFileSync(draft, text);
    fsyncSync(draft);
  } finally {
    closeSync(draft);
  }
  if (existsSync(file)) copyFileSync(file, `${file}.old`);
  renameSync(`${file}.new`, file);
}
