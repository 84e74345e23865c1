import { vi } from 'vitest';
import { newClient } from '../../account/test/client';
import { createPlatform, wrappers, zorvPlatform } from '../../core/app/zorvPlatform';
import type { NodeData } from '../../engine';
import type { HttpReply, HttpRequest } from '../../host/host';
import { guarded } from '../../host/minigame/guarded';
import { play } from '../../host/test/play';
import { TestOppo } from '../../host/test/TestOppo';
import { TestVivo } from '../../host/test/TestVivo';
import { GemStore, ProductKind } from '../../shop/GemStore';
import { costOf } from '../../shop/payments.server';
import { OppoWrapper } from '../oppo/OppoWrapper';
import { settings as ofOppo } from '../oppo/settings';
import * as oppoEnds from '../oppo/test/kvoHost';
import { settings as ofVivo } from '../vivo/settings';
import * as vivoEnds from '../vivo/test/farEnds';
import { VivoWrapper } from '../vivo/VivoWrapper';
import { enterByPlatform } from './enterByPlatform';

const PLATFORM = 'https://kvo.test/';

type Answer = (request: HttpRequest) => HttpReply | null | undefined;

/** A phone that has just opened the quick game. `ends` are the platform's own hosts, and `sent` the requests to them. */
export function newPhone(platform: 'oppo' | 'vivo', layouts?: Readonly<Record<string, NodeData>>, isNewer = false) {
  const client = newClient(layouts);
  const { host, server } = client;
  const [oppo, vivo] = [new TestOppo(isNewer), new TestVivo(isNewer)];
  Object.assign(host, { [platform]: guarded({ oppo, vivo }[platform]) });
  Object.assign(host.facts, { platform, os: 'android' });
  Object.assign(ofOppo, oppoEnds.oppoSettings(PLATFORM), { videoSign: '' });
  Object.assign(ofVivo, vivoEnds.vivoSettings(PLATFORM));

  const ends: Answer = (request) =>
    platform === 'oppo'
      ? oppoEnds.kvoHost(request)
      : (vivoEnds.kvoHost(request) ?? vivoEnds.orderService(request, (order) => costOf(server, order)));
  const sent: string[] = [];
  const phone = { ...client, oppo, vivo, sent, ends };
  const game = host.answer;
  host.answer = (request) => {
    if (!request.address.startsWith(PLATFORM)) return game(request);
    sent.push(`${request.address}?${request.body}`);
    return phone.ends(request) ?? null;
  };
  Object.assign(wrappers, { OppoWrapper, VivoWrapper });
  createPlatform(platform === 'oppo' ? 'OppoWrapper' : 'VivoWrapper');
  return phone;
}

/** With a player in the game, who can buy a pack of gems. */
export async function playing(platform: 'oppo' | 'vivo', isNewer = false) {
  const phone = newPhone(platform, undefined, isNewer);
  await enterByPlatform();
  phone.sent.length = 0;
  const pack = GemStore.find(({ storeName, tp }) => storeName === platform && tp === ProductKind.Gems)!;
  const answered = vi.fn();
  const buy = async (yuan = pack.price) => {
    zorvPlatform.purchase(pack.pid, '一袋钻石&更多', yuan, answered);
    await play(0.5);
  };
  return Object.assign(phone, { pack, answered, buy });
}
