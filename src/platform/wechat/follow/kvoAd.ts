import { host } from '../../../host/host';
import type { Node } from '../../canvas/Node';
import { Stage } from '../../canvas/Stage';
import type { KVOMiniSDK } from '../KVOMiniSDK';
import { CheckState } from '../KvoAccount';
import type { KvoAdInfo, KvoFailure } from '../records';
import { codePage } from './codePage';
import { type Layout, layouts, platformPicture, platformPictures } from './layouts';
import { listPage } from './listPage';

/** The data of the platform that the panel shows. */
export type FollowInfo = Pick<KvoAdInfo, 'flag' | 'atStep'> & Required<Pick<KvoAdInfo, 'publicName' | 'list'>>;

export interface FollowOptions {
  /** Of the canvas, in pixels. */
  width: number;
  height: number;
  landscape?: boolean;
  /** The game whose data is shown; by default this one. */
  id?: string;
  /** Called with the canvas whenever something on it has changed. */
  show?(canvas: HTMLCanvasElement): void;
  hidden?(what: { type: 'kvoAd' }): void;
  create?(made: { width: number; height: number; flag: unknown; adInfo: FollowInfo }): void;
  fail?(failure: KvoFailure): void;
}

/** A panel that invites to follow the platform's account. It only draws a canvas, which the game has to show. */
export class kvoAd {
  private readonly layout: Layout;
  private readonly stage: Stage;
  private isWanted = false;
  private isCreated = false;

  constructor(
    kit: KVOMiniSDK,
    private readonly options: FollowOptions,
  ) {
    const { width, height, landscape, id } = options;
    this.layout = landscape ? layouts.landscape : layouts.portrait;
    const { base } = this.layout;
    this.stage = new Stage({
      name: 'kvo-ad',
      width,
      height,
      scale: width / base,
      scaleRatio: base / (host.screen?.size().width ?? base),
      autoRefresh: false,
      visible: false,
      update: () => this.isWanted && this.showAD(),
    });

    const fail = (failure: KvoFailure) => this.fail(failure);
    if (!host.wechat) fail({ msg: '次关注公众号的信息，只在小游戏环境中使用哦' });
    else if (kit.checkState !== CheckState.LoggedIn || !kit._USER_INFO)
      fail({ msg: '请先获取用户信息，然后再创建关注信息' });
    else kit.getKvoAdInfo({ id, success: (info) => this.prepare(info), fail });
  }

  /** Shows the panel as soon as it has loaded. */
  showAD() {
    this.isWanted = true;
    if (!this.isCreated) return;
    this.stage.setVisible(true, true);
    this.options.show?.(this.stage.canvas);
  }

  hiddenAD() {
    this.isWanted = false;
    this.stage.setVisible(false, true);
    this.options.hidden?.({ type: 'kvoAd' });
  }

  private fail(failure: KvoFailure) {
    this.stage.destroy();
    this.options.fail?.(failure);
  }

  private prepare({ flag, publicName, list, atStep }: KvoAdInfo) {
    const info = { flag, publicName: publicName || 'Kvo', list: list ?? [], atStep };
    if (!this.options.show) {
      console.log('初始化option.show没有定义');
      return this.created(info);
    }
    const pictures = platformPictures.map(platformPicture);
    const success = () => {
      this.build(info);
      this.created(info);
    };
    const error = ({ message }: { message: string }) => this.fail({ msg: message });
    new this.stage.Loader({ list: atStep ? [...pictures, atStep] : pictures, success, error });
  }

  private build(info: FollowInfo) {
    const { stage, layout } = this;
    const turnTo = (page: Node) => {
      for (const other of stage.childNodes) other.setVisible(other === page);
      stage.draw();
    };
    const open = (qrcode: string) => {
      code.image.load(qrcode);
      turnTo(code.page);
    };
    const list = listPage(stage, layout, info, { close: () => this.hiddenAD(), open });
    const code = codePage(stage, layout.base, () => turnTo(list));
    turnTo(list);
  }

  private created(adInfo: FollowInfo) {
    const { width, height } = this.stage;
    this.isCreated = true;
    this.options.create?.({ width, height, flag: adInfo.flag, adInfo });
    if (this.isWanted) this.showAD();
  }
}
