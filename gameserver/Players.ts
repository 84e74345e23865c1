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
 * All players, each in a file of its own, or without a folder in memory alone. Beside each file lies its last version,
 * which is used when the file cannot be read.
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
  /** The damaged file is kept, under another name: it may still be repaired. */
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
  /** An id is also taken when its file is damaged, or comes from another server that uses this folder. */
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
      // The folder may have been deleted while the server runs.
      mkdirSync(this.folder, { recursive: true });
      replace(join(this.folder, `${player.id}.json`), JSON.stringify(player));
    }
    this.byId.set(player.id, player);
  }
}

/** Fields that each player's file must have. */
const RECORDS = ['user', 'items', 'travelItems', 'refined', 'pets', 'idle', 'parts'] as const;

function read(id: number, file: string) {
  const player: Player = { revision: 0, answers: [], ...JSON.parse(readFileSync(file, 'utf8')) };
  const missing = RECORDS.filter((name) => !player[name] || typeof player[name] !== 'object');
  if (player.id !== id || missing.length) throw new Error(`it holds no such player, or one without ${missing}`);
  player.user = Object.assign({ dd: {}, dt: 0 }, player.user);
  return player;
}

/** Replaces a file as a whole, so that a crash or a power cut leaves either the old or the new one. */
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
