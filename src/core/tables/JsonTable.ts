import { service } from '../service';
import { loadResource } from '../zorv/load';

type Rows<Row> = Readonly<Record<number | string, Row>>;

/** A large table that is loaded from "data/" at login, and then stays. */
export class JsonTable<Row> {
  private readonly content = service(() => ({ rows: {} as Rows<Row>, loaded: false }));

  constructor(private readonly name: string) {}

  /** By id; empty until the table is there. */
  get rows() {
    return this.content().rows;
  }
  get loaded() {
    return this.content().loaded;
  }

  /** Loads the table unless it is there; `done` hears whether it is. */
  loadJSON(done?: (loaded: boolean) => void) {
    if (this.loaded) return done?.(true);
    loadResource(`data/${this.name}`, 'json', 3, (document) => {
      if (document) this.replace(document as Record<string, Row>);
      done?.(this.loaded);
    });
  }

  replace(rows: Rows<Row>) {
    Object.assign(this.content(), { rows, loaded: true });
  }
}
