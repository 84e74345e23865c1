import { loadResource } from '../zorv/load';

/** A large table that is loaded from "data/" at login, and then stays. */
export class JsonTable<Row> {
  /** By id; empty until the table is there. */
  rows: Readonly<Record<number | string, Row>> = {};
  loaded = false;

  constructor(private readonly name: string) {}

  /** Loads the table unless it is there; `done` hears whether it is. */
  loadJSON(done?: (loaded: boolean) => void) {
    if (this.loaded) return done?.(true);
    loadResource(`data/${this.name}`, 'json', 3, (document) => {
      if (document) this.replace(document as Record<string, Row>);
      done?.(this.loaded);
    });
  }

  replace(document: Readonly<Record<number | string, Row>>) {
    this.rows = document;
    this.loaded = true;
  }
}
