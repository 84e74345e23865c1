import { host } from '../../../host/host';
import type { Node } from '../../canvas/Node';
import type { Stage } from '../../canvas/Stage';
import type { FollowInfo } from './kvoAd';
import { type Layout, platformPicture } from './layouts';
import { addPicture, newPage, pictureAt } from './parts';

interface Actions {
  close(): void;
  /** Shows the code at this address. */
  open(code: string): void;
}

/** Invites to follow the platform's account, and shows its games. */
export function listPage(stage: Stage, layout: Layout, info: FollowInfo, { close, open }: Actions) {
  const { base, card: width, top } = layout;
  const page = newPage(stage, close);
  const screen = host.screen!.size();
  const isTall = screen.height / screen.width >= 2;
  const card = new stage.Node({ x: (base - width) / 2, y: (isTall ? top.tall : top.usual) / stage.scale });
  page.addChild(card);
  addHeader(card, stage, layout, info.publicName);

  const list = new stage.ListView({ y: layout.header, width, background: '#ffffff', padding: [0, 0, 30, 0] });
  card.addChild(list);
  for (const banner of info.list) {
    const item = new stage.ListViewItem({ ...layout.banner, margin: [30, 30, 0, 30] });
    list.addChild(item);
    const sprite = new stage.Sprite({ ...layout.banner, url: banner.img, drawType: 'round', round: [16, 16, 16, 16] });
    sprite.on('tap', () => open(banner.qrcode));
    item.addChild(sprite);
  }

  const { atStep: url } = info;
  if (url && layout.step) {
    addPicture(card, stage, { url, ...layout.step });
  } else if (url) {
    const picture = pictureAt(stage, url);
    const item = new stage.ListViewItem({ width, height: (picture.height * width) / picture.width });
    list.addChild(item);
    addPicture(item, stage, { url, widest: width });
  }
  return page;
}

function addHeader(card: Node, stage: Stage, layout: Layout, publicName: string) {
  const header = new stage.React({
    width: layout.card,
    // One unit reaches under the list, since some screens would show a seam.
    height: layout.header + 1,
    fillStyle: '#ff944c',
    round: [28, 28, 0, 0],
  });
  const title = `关注【${publicName}】公众号`;
  const white = { fillStyle: '#ffffff' };
  card.addChild(header);
  header.addChild(new stage.Font({ x: 30, y: 30, text: title, fontSize: 30, ...white }));
  header.addChild(new stage.Font({ ...layout.subtitle(title), text: '发现更多的小游戏', fontSize: 24, ...white }));
  const { name, x, y } = layout.finger;
  addPicture(header, stage, { url: platformPicture(name), x, y });
}
