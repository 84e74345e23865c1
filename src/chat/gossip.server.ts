import { computerPlayers } from '../../gameserver/computerPlayers';
import type { GameServer } from '../../gameserver/GameServer';
import { HOUR, MINUTE, SECOND } from '../core/time';
import { answerTo } from '../friends/smallTalk.server';
import type { ChatContent } from '../net/records';
import { Mode } from './rules';

/** Lines of the computer's players in the world's chat: some, so that it is not empty, and never many. */

const LINE = 4;

/** The time from a player's coming to the first line. */
const FIRST = 40 * SECOND;
/** The least time between a line and an answer. */
const SILENCE = 15 * SECOND;
/** One of so many lines of players is answered. */
const ANSWERS = 2;
/** One of so many lines flies over the screen. */
const FLIES = 3;

const GOSSIP = [
  '各位，今天也要好好吃饭，再去打首领。',
  '有人看见我的鸡吗？它说出去散步，带走了我的钱包。',
  '刚才广场上那个新来的，帽子真好看！',
  '提醒一下：属性点放着不会生利息，快去加点。',
  '铁匠今天心情好，敲一下送一声响，敲十下送一首歌。',
  '我家小猪又去冒险了，这次它留了张字条：晚饭给我留着。',
  '谁有多余的彩虹卡片？我拿一个拥抱换。',
  '首领说我三招就倒。他错了，两招。',
  '睡前记得派宠物去冒险，明早起来有惊喜。',
  '求组队看星星，不打怪，就看星星。',
  '商人又在夸他的图纸，说连折痕都是手工的。',
  '今天抽到一个飞天木桶，它看我的眼神好像我才是桶。',
  '加我好友吧，我每天都送体力，从不已读不回。',
  '幸运转盘转出一张图纸，我高兴得把邻居都吵醒了。',
  '听说集齐九张卡片有大奖，我集齐了九张一样的。',
  '城堡的窗户擦干净了，麻烦大家打弹弓的时候绕一下。',
  '下雨天和热汤最配，没有雨的话，热汤也行。',
  '我的英雄挂机一晚上，回来比我还精神。',
];

const CHEERS = ['恭喜%s！请客请客！', '%s太厉害了，收徒弟吗？我会做饭。', '%s威武！我家鸡都站起来鼓掌了。'];

interface Town {
  /** Whether the next line is timed, which is so while somebody is online. */
  awake: boolean;
  /** How many lines they have said, and how many of players they have heard. */
  turn: number;
  heard: number;
  spoke: number;
}
const towns = new WeakMap<GameServer, Town>();
function townOf(server: GameServer) {
  // After a restart they begin with other lines.
  const town = towns.get(server) ?? { awake: false, turn: Math.floor(server.now() / HOUR), heard: 0, spoke: -Infinity };
  towns.set(server, town);
  return town;
}

/** Says a line, each time as somebody else. */
function speak(server: GameServer, cn: string, mtp: number = Mode.world) {
  const town = townOf(server);
  town.turn++;
  town.spoke = server.now();
  const { uid, na, ca, hul, hd } = computerPlayers[(town.turn * 7) % computerPlayers.length]!;
  const line: ChatContent = { sid: uid!, snm: na, lv: ca, vip: 0, hul, hd, cn, mtp, mon: 0 };
  server.pushToAll(LINE, line);
}

/** Says something after a moment, unless somebody has just spoken. */
function answer(server: GameServer, words: (turn: number) => string) {
  const town = townOf(server);
  if (server.now() < town.spoke + SILENCE) return;
  town.spoke = server.now();
  server.after((3 + (town.turn % 4)) * SECOND, () => speak(server, words(town.turn)));
}

/** A player has said something to all. */
export function listen(server: GameServer, line: string) {
  if (townOf(server).heard++ % ANSWERS === 0) answer(server, (turn) => answerTo(line, turn));
}
export const congratulate = (server: GameServer, name: string) =>
  answer(server, (turn) => CHEERS[turn % CHEERS.length]!.replace('%s', () => name));

/** Says a line every few minutes while somebody is online. */
export function gossip(server: GameServer) {
  const town = townOf(server);
  if (town.awake) return;
  town.awake = true;
  const goOn = (pause: number) =>
    server.after(pause, () => {
      town.awake = !server.isEmpty();
      if (!town.awake) return;
      speak(server, GOSSIP[town.turn % GOSSIP.length]!, town.turn % FLIES ? Mode.world : Mode.bullet);
      goOn((4 + (town.turn % 4)) * MINUTE);
    });
  goOn(FIRST);
}
