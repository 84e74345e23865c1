import { expect, test, vi } from 'vitest';
import { play } from '../../../host/test/play';
import { newFinger, picture } from '../../canvas/test/stage';
import { kvoPhone } from '../test/kvoPhone';
import type { FollowOptions } from './kvoAd';

const RED = picture('r'.repeat(80)).toBuffer('image/png');
const GREEN = picture('g').toBuffer('image/png');
const BLUE = picture('b').toBuffer('image/png');
const ADS = {
  flag: 1,
  publicName: '英雄',
  list: [{ img: 'https://ads.test/game.png', qrcode: 'https://ads.test/code.png' }],
  atStep: 'https://ads.test/step.png',
};

/** A phone in WeChat, half as many pixels wide and high as the panel's canvas. All places are on the canvas. */
function newPanel([width, height] = [750, 1334]) {
  const kvo = kvoPhone();
  const { phone, hosts } = kvo;
  const finger = newFinger(phone, width! / 2, height! / 2);
  for (const name of ['finger-icon', 'finger-icon2', 'save-code'])
    phone.files.set(`https://kvo.test/pictures/m/wx/${name}.png`, GREEN);
  phone.files.set(ADS.list[0]!.img, GREEN).set(ADS.list[0]!.qrcode, BLUE).set(ADS.atStep, RED);
  Object.assign(hosts.ads, ADS);

  const told = { show: vi.fn(), hidden: vi.fn(), create: vi.fn(), fail: vi.fn() };
  const size = { width: width!, height: height!, landscape: width! > height! };
  const open = async (kit = kvo.start(), options: Partial<FollowOptions> = {}) => {
    const panel = kit.kvoAd({ ...size, ...told, ...options });
    panel.showAD();
    await play(0.1);
    return panel;
  };
  const colorAt = ([x, y]: Place) => {
    const canvas: HTMLCanvasElement = told.show.mock.lastCall![0];
    const [red, green, blue] = canvas.getContext('2d')!.getImageData(x, y, 1, 1).data;
    return [red, green, blue].join();
  };
  const tap = async ([x, y]: Place) => {
    finger.tap(x / 2, y / 2);
    await play(0.1);
  };
  return { ...kvo, ...told, open, colorAt, tap };
}

type Place = [number, number];
/** `code`: how far below the upper edge, in the middle. */
type Places = Record<'banner' | 'list' | 'step' | 'beside' | 'save', Place> & { code: number };
const BESIDE: Place = [5, 5];

test.each<[string, Place, Places]>([
  [
    'an upright',
    [750, 1334],
    { banner: [200, 420], list: [70, 420], step: [690, 610], beside: [700, 610], code: 580, save: [185, 844] },
  ],
  [
    'a tall and fine',
    [1125, 2436],
    { banner: [300, 700], list: [99, 700], step: [1035, 890], beside: [1050, 890], code: 1089, save: [281, 1488] },
  ],
  [
    'a lying',
    [1334, 616],
    { banner: [200, 400], list: [99, 400], step: [1200, 325], beside: [1220, 325], code: 234, save: [477, 500] },
  ],
])('on %s phone a game leads to its code, which can be saved', async (_name, size, places) => {
  const { login, open, tap, colorAt, wechat, create, show, hidden } = newPanel(size);
  await open((await login()).kit);
  const [width, height] = size;
  expect(create).toHaveBeenCalledExactlyOnceWith({ width, height, flag: 1, adInfo: ADS });
  const colors = (['banner', 'list', 'step'] as const).map((name) => colorAt(places[name]));
  expect(colors).toEqual(['0,255,0', '255,255,255', '255,0,0']);
  expect(colorAt(places.beside)).not.toBe('255,0,0');

  await tap(places.banner);
  expect(colorAt([Math.floor(width / 2), places.code])).toBe('0,0,255');
  const download = vi.spyOn(wechat, 'downloadFile');
  await tap(places.save);
  await tap(places.save);
  const { qrcode } = ADS.list[0]!;
  expect([wechat.album, wechat.loading]).toEqual([[qrcode, qrcode], null]);
  expect(wechat.toasts).toEqual(['保存图片成功', '保存图片成功']);
  expect(download).toHaveBeenCalledOnce();

  await tap(BESIDE);
  expect([colorAt(places.banner), hidden.mock.calls]).toEqual(['0,255,0', []]);
  show.mockClear();
  await tap(BESIDE);
  await tap(BESIDE);
  expect([hidden.mock.calls, show.mock.calls]).toEqual([[[{ type: 'kvoAd' }]], []]);
});

test.each<[string, string, (wechat: ReturnType<typeof newPanel>['wechat']) => unknown]>([
  ['cannot be loaded', '获取图片失败', ({ faults }) => (faults.downloadFile = { errMsg: 'no' })],
  [
    'is no longer there',
    '获取图片失败',
    (wechat) =>
      vi
        .spyOn(wechat, 'downloadFile')
        .mockImplementation(({ success }) => success?.({ statusCode: 404, tempFilePath: 'page' })),
  ],
  ['may not be saved', '保存图片失败', ({ faults }) => (faults.saveImageToPhotosAlbum = { errMsg: 'no' })],
])('the player is told when a code %s', async (_name, text, fail) => {
  const { login, open, tap, wechat } = newPanel();
  await open((await login()).kit);
  fail(wechat);
  await tap([200, 420]);
  await tap([185, 844]);
  expect([wechat.toasts, wechat.loading, wechat.album]).toEqual([[text], null, []]);
});

test.each<[string, string, (panel: ReturnType<typeof newPanel>) => unknown]>([
  ['outside WeChat', '次关注公众号的信息，只在小游戏环境中使用哦', ({ phone }) => delete phone.wechat],
  ['without news', 'no', ({ hosts }) => Object.assign(hosts.faults, { tinyadc: { result: 0, msg: 'no' } })],
  ['without its pictures', `loadFile[fail]:${ADS.atStep}`, ({ phone }) => phone.files.delete(ADS.atStep)],
])('there is no panel %s', async (_name, msg, change) => {
  const panel = newPanel();
  const { kit } = await panel.login();
  change(panel);
  await panel.open(kit);
  expect(panel.fail).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ msg }));
  expect([panel.create.mock.calls, panel.show.mock.calls]).toEqual([[], []]);
});

test('there is no panel before the login', async () => {
  const { open, create, fail } = newPanel();
  await open();
  expect([fail.mock.calls, create.mock.calls]).toEqual([[[{ msg: '请先获取用户信息，然后再创建关注信息' }]], []]);
});

test('a panel opens without games too, and without `show` only the data is loaded', async () => {
  const { login, open, hosts, create, show } = newPanel();
  const { kit } = await login();
  hosts.ads = {};
  await open(kit);
  expect(create.mock.calls[0]).toEqual([expect.objectContaining({ adInfo: { publicName: 'Kvo', list: [] } })]);
  expect(show).toHaveBeenCalledOnce();
  await open(kit, { show: undefined });
  expect([create.mock.calls.length, show.mock.calls.length]).toEqual([2, 1]);
});

test('a hidden panel stays hidden when one of its pictures comes late', async () => {
  const { login, open, tap, phone, show } = newPanel();
  const panel = await open((await login()).kit);
  let arrive = () => {};
  const late = new Promise<ReturnType<typeof picture>>((resolve) => {
    arrive = () => resolve(picture('b'));
  });
  vi.spyOn(phone, 'remotePicture').mockReturnValue(late as never);
  await tap([200, 420]);
  panel.hiddenAD();
  show.mockClear();
  arrive();
  await play(0.1);
  expect(show).not.toHaveBeenCalled();
  panel.showAD();
  expect(show).toHaveBeenCalledOnce();
});
