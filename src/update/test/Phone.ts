import { cpSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { type Mock, onTestFinished, vi } from 'vitest';
import { publish, type Release } from '../../../tools/publish';
import { App } from '../../core/app/App';
import { start } from '../../core/app/Main';
import { ThirdWrapper } from '../../core/app/ThirdWrapper';
import { wrappers } from '../../core/app/zorvPlatform';
import { endServices } from '../../core/service';
import { provideLayouts } from '../../core/test/layouts';
import { seekNode } from '../../core/zorv';
import { director, Label, registerComponents, touchEnd, touchStart } from '../../engine';
import { useHost } from '../../host/host';
import { hush } from '../../host/test/hush';
import { play, playUntil } from '../../host/test/play';
import { TestDisk } from '../../host/test/TestDisk';
import { TestHost } from '../../host/test/TestHost';
import { update } from '..';
import { ChannelHotUpdate, updateFolder } from '../ChannelHotUpdate';
import { startInstalled } from '../installed';
import Loading from '../Loading.layout';
import { UpdateServer } from './UpdateServer';

/** What changes from build to build, by path below the resources. */
type Files = Readonly<Record<string, string>>;

/** A phone with the native app, and the studio that publishes for it, each in a real folder. */
export class Phone {
  private readonly root = mkdtempSync(join(tmpdir(), 'update-'));
  readonly disk = new TestDisk(`${this.root}/app/`, `${this.root}/package/`);
  readonly server = new UpdateServer(`${this.root}/published`, updateFolder('android/test'));
  /** The channel that the app names; null when it never answers. */
  channel: string | null = 'apptest';
  host = new TestHost();
  readonly callNative: Mock<(className: string, method: string, ...values: unknown[]) => Promise<unknown>> = vi.fn(
    async () => {},
  );

  private constructor(readonly os: 'android' | 'ios') {}

  /** Fresh from the store, with version 1.0.0. */
  static async make(files: Files, os: 'android' | 'ios' = 'android') {
    hush();
    const phone = new Phone(os);
    onTestFinished(() => phone.end());
    await phone.server.open();
    registerComponents(update.components);
    wrappers.ThirdWrapper = class extends ThirdWrapper {
      override initChannel(callback: () => void) {
        if (phone.channel === null) return;
        App.share().chancel(phone.channel);
        callback();
      }
    };
    phone.publish('1.0.0', files);
    phone.install();
    return phone;
  }

  private end() {
    this.server.close();
    wrappers.ThirdWrapper = ThirdWrapper;
    rmSync(this.root, { recursive: true });
  }

  /** Builds a version, and publishes it for a channel. */
  publish(version: string, files: Files, more: Partial<Release> = {}, channel = 'apptest') {
    const from = join(this.root, 'dist');
    rmSync(from, { recursive: true, force: true });
    for (const [path, text] of Object.entries(files)) {
      const file = join(from, 'res', path);
      mkdirSync(dirname(file), { recursive: true });
      writeFileSync(file, text);
    }
    const address = ChannelHotUpdate.get(channel)!.remoteUrl;
    publish({ from, out: join(this.server.folder, channel), address, version, ...more });
  }

  /** Puts the last build on the phone as its package. */
  install() {
    rmSync(join(this.root, 'package'), { recursive: true, force: true });
    cpSync(join(this.root, 'dist'), join(this.root, 'package'), { recursive: true });
  }

  /** The player opens the app. */
  async open() {
    this.disk.searchPaths = [];
    await this.load();
  }

  /** The same, but the app ends before its first scene is there. */
  async openBriefly() {
    this.disk.searchPaths = [];
    await this.loadScripts();
  }

  /** The page loads, and the game begins. */
  async load() {
    await this.loadScripts();
    this.host.files.set('data/zh.json', '{}');
    provideLayouts({ Loading, Scene: { name: 'Scene' } });
    endServices('game');
    director.run(null);
    start();
    await playUntil(() => director.scene);
  }

  /** Loads the page again for as long as it asks for a restart. */
  async loadScripts() {
    const { stored } = this.host;
    do {
      this.host = new TestHost();
      Object.assign(this.host, { stored, disk: this.disk, callNative: this.callNative, answer: this.server.answer });
      Object.assign(this.host.facts, { native: true, platform: 'native', os: this.os });
      useHost(this.host);
    } while (await startInstalled());
  }

  /** The resource as the game reads it now. */
  read = (path: string) => this.host.resources.text(path);

  // What the player sees and does

  /** The text and the buttons of the alert, by their keys; empty without one. */
  alert() {
    const alert = seekNode('Canvas.alert');
    if (!alert?.live) return [];
    return ['text', 'layout.button1.text', 'layout.button2.text'].flatMap((path) => {
      const node = seekNode(path, alert);
      return node?.live ? (node.getComponent(Label)?.text ?? []) : [];
    });
  }
  message = () => seekNode('Canvas.below.message')?.getComponent(Label)?.text;
  inGame = () => director.scene?.name === 'Scene';

  async sees(...alert: string[]) {
    await playUntil(() => this.alert().join() === alert.join());
    await play(0.3);
  }

  press(button: 'button1' | 'button2') {
    const place = seekNode(`Canvas.alert.layout.${button}`)!.toWorld();
    touchStart(1, place);
    touchEnd(1, place);
  }
}
