import { loadAsset } from '../../engine';

/** A general configuration resource. */
export class ConfigSystem {
  private static mInstance: ConfigSystem | undefined;
  static share() {
    ConfigSystem.mInstance ??= new ConfigSystem();
    return ConfigSystem.mInstance;
  }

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
