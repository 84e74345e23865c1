import { loadAsset } from '../../engine';
import { service } from '../service';

/** A general configuration resource. */
export class ConfigSystem {
  static readonly share = service(() => new ConfigSystem());

  private data: Readonly<Record<string, unknown>> | null = null;

  load(done: () => void) {
    loadAsset('json', 'data/GameConfig', (error, data) => {
      if (error) return console.error('Load game config fail, error info: ', error);
      this.data = data as Record<string, unknown>;
      done();
    });
  }

  getData(key: string) {
    if (!this.data) console.log('Origin data is null');
    return this.data?.[key];
  }
}
