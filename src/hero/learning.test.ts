import { expect, test } from 'vitest';
import { isOpen, tap } from '../account/test/client';
import { RichText } from '../engine';
import { play, playUntil } from '../host/test/play';
import { NetProtocol } from '../net/NetProtocol';
import type { HeroRecord } from '../net/records';
import type { LearningView } from './LearningView';
import { look, playHero, sayYes } from './test/screens';

async function open(name: 'SkillView' | 'TalentView', grown: Partial<HeroRecord>) {
  const client = await playHero(grown);
  const view = await look<LearningView>(name);
  return {
    ...client,
    ...view,
    tap: (path: string) => tap(view.screen, `back.root.${path}`),
    raise: (cell: number) => tap(view.screen, `back.root.list.content.cell${cell}.add`),
    described: () =>
      view
        .part('desc.richtext')
        .getComponent(RichText)!
        .text.replace(/<[^>]*>/g, ''),
    lit: () => [0, 1, 2, 3, 4].filter((cell) => view.part(`list.content.cell${cell}`)?.child('light')?.active),
  };
}

test.each([
  ['SkillView', 0, 1, 0, '连续进行7次攻击，一次比一次快'],
  ['SkillView', 0, 1, 1, '连续进行7次攻击，每次造成【近战攻击*14.3%+10】点伤害'],
  ['SkillView', 0, 1, 80, '连续进行7次攻击，每次造成【近战攻击*25.6%+2161】点伤害'],
  ['SkillView', 2, 3, 40, '造成【近战攻击*83.4%+3176】点伤害，并击晕对手1回合'],
  ['TalentView', 1, 3, 0, '战斗死亡时有几率复活，并获得一定比例的生命值'],
  ['TalentView', 1, 3, 2, '战斗死亡时有【3.5%】几率复活，并获得【7%】的生命值'],
  ['TalentView', 1, 3, 30, '战斗死亡时有【17.5%】几率复活，并获得【63%】的生命值'],
  // Beyond the last level, in case a server sends that.
  ['TalentView', 1, 3, 31, '战斗死亡时有【17.5%】几率复活，并获得【63%】的生命值'],
] as const)('%s, cell %d: number %d at level %d', async (name, cell, id, va, text) => {
  const { tap, described, texts, lit } = await open(name, { ss: [{ id, va }], ts: [{ id, va }] });
  tap(`list.content.cell${cell}`);
  expect([described(), ...texts('desc.lv', `list.content.cell${cell}.skill_lv`)]).toEqual([
    text,
    `lv.${va}`,
    `lv${va}`,
  ]);
  expect(lit()).toEqual([cell]);
});

test.each([
  ['SkillView', 's', 'ss', 80, 'TID_LACK_SKILL_POINT'],
  ['TalentView', 't', 'ts', 30, 'TID_LACK_TALENT_POINT'],
] as const)('%s raises by one point, and says why it does not', async (name, points, levels, last, lack) => {
  const { player, raise, text, toasts, isShown, server } = await open(name, {
    [points]: 2,
    [levels]: [{ id: 3, va: last - 1 }],
  });
  const cell = name === 'SkillView' ? 2 : 1;
  server.faults.set('hero_assign_skill_talent', { refuse: 4 }, 1);
  raise(cell);
  await play(0.5);
  expect([text('pointNum'), toasts]).toEqual(['2', []]);
  raise(cell);
  await play(0.5);
  expect([text('pointNum'), player().hero![levels], toasts]).toEqual([
    '1',
    [{ id: 3, va: last }],
    ['TID_UPGRADE_SUCCESS'],
  ]);
  expect(isShown(`list.content.cell${cell}.cost`)).toBe(true);
  raise(cell);
  await play(0.5);
  raise(0);
  await play(0.2);
  raise(0);
  await play(0.5);
  raise(0);
  expect(toasts.slice(1)).toEqual(['TID_HAD_MAX_LV', 'TID_UPGRADE_SUCCESS', lack]);
});

test.each([
  ['SkillView', [2], '造成'],
  ['TalentView', [0], '造成'],
] as const)('%s describes what has just been raised', async (name, lights, words) => {
  const { raise, described, lit } = await open(name, { s: 1, t: 1 });
  raise(2);
  await play(0.5);
  expect([lit(), described().slice(0, 2)]).toEqual([lights, words]);
});

test('points that were won on another phone show as soon as the client has caught up', async () => {
  const { server, player, text } = await open('SkillView', { s: 1 });
  server.change(player().id, (act) => Object.assign(act.player.hero!, { s: 4 }));
  NetProtocol.share().userInfo();
  await play(0.1);
  expect(text('pointNum')).toBe('4');
});

test('a skill that the server has raised above its last level has no description', async () => {
  const { server, player, described, text } = await open('SkillView', { ss: [{ id: 1, va: 80 }] });
  server.change(player().id, (act) => Object.assign(act.player.hero!, { ss: [{ id: 1, va: 81 }] }));
  NetProtocol.share().userInfo();
  await play(0.1);
  expect([text('desc.lv'), described()]).toEqual(['lv.81', '']);
});

test('a double tap raises a skill by one level', async () => {
  const { player, raise } = await open('SkillView', { s: 5 });
  raise(0);
  await play(0.1);
  raise(0);
  await play(0.5);
  expect(player().hero).toMatchObject({ s: 4, ss: [{ id: 1, va: 1 }] });
});

test.each([
  ['SkillView', 's', 'ss'],
  ['TalentView', 't', 'ts'],
] as const)(
  '%s takes everything back for gems, where there is something to take back',
  async (name, points, levels) => {
    expect((await open(name, {})).isShown('reset')).toBe(false);
    const { user, player, tap, text, toasts, isShown } = await open(name, {
      [levels]: [
        { id: 2, va: 7 },
        { id: 3, va: 1 },
      ],
    });
    user.sysncContent({ gm: 9 });
    tap('reset');
    await playUntil(() => isOpen('AlertDialogView'));
    sayYes();
    await play(0.5);
    expect([isOpen('ShopView'), player().hero![points]]).toEqual([true, 0]);
    user.sysncContent({ gm: 100 });
    sayYes();
    await play(0.5);
    expect([player().hero![points], text('pointNum'), isShown('reset'), toasts]).toEqual([
      8,
      '8',
      false,
      ['TID_RESET_OK'],
    ]);
  },
);

test('an answer after the screen has closed has no effect on it', async () => {
  const { host, hero, tap, raise, toasts, screen } = await open('SkillView', { s: 1 });
  host.latency = 2000;
  raise(0);
  await play(0.5);
  tap('quit');
  await play(3);
  expect([screen.valid, toasts, hero.componentByName('SkillComponent')!.pointById(1)]).toEqual([false, [], 1]);
  expect(console.error).not.toHaveBeenCalled();
});
