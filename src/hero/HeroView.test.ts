/*
 * Opens the hero panel against a test server and checks what the player can do there, compared
 * with the panel of another hero. Each test starts with `playHero`, sets levels or pets, opens the
 * screen with `look`, and then taps nodes by path or reads their texts. Time passes only through
 * `play` and `playUntil`, so these have to come between an action that needs the server and the
 * check of its result.
 */
import { expect, test } from 'vitest';
import { isOpen, tap } from '../account/test/client';
import { ViewMan } from '../core/views/ViewMan';
import { Button, Node, Skeleton, Toggle } from '../engine';
import { play, playUntil } from '../host/test/play';
import { givePets, petRecord } from '../pets/test/pets';
import type { HeroView } from './HeroView';
import { SpineCreator } from './SpineCreator';
import { record } from './test/figures';
import { look, playHero } from './test/screens';

/**
 * Paths of nodes that belong to the player's own panel. The tests filter this list and compare
 * with an empty one, so a failure names the controls that are wrong.
 */
const CONTROLS = ['props', 'skill', 'talent', 'hero', 'star', 'showDress', 'petNode.flySelect'];

test("the player's own panel has everything, leads to the other screens, and each gives its figure back", async () => {
  const { user, hero } = await playHero({ p: 3 });
  // The levels are set before the screen opens, because `onLoad` writes the level text and asks
  // for the lock of the pets just once.
  user.sysncContent({ ca: 2 });
  hero.setProperty('castle_level', 2);
  const { screen, part, isShown, texts } = await look<HeroView>('HeroView');
  expect(CONTROLS.filter((control) => !isShown(control))).toEqual([]);
  expect(texts('star', 'lv', 'level')).toEqual(['小满', '等级1', '2级']);
  // The figure is the last child of `heroNode`, after whatever else stands there.
  const figure = part('heroNode').children.at(-1)!.getComponent(Skeleton)!;
  tap(screen, 'back.root.heroNode.touch');
  expect(figure.playing(0)).toBe('attack1');
  await playUntil(() => figure.playing(0) === 'idle', 3);
  tap(screen, 'back.root.props');
  await playUntil(() => isOpen('PropView') && !isOpen('HeroView'));
  await play(0.5);
  ViewMan.share().popViewByName('PropView');
  await play(0.5);
  // The figures of both closed screens are back in the pool, while the player's own hero, which is
  // a different object, must stay valid.
  expect(SpineCreator.share().mFreeHeros).toHaveLength(2);
  expect(hero.valid).toBe(true);
});

test('the panel of another hero cannot change anything', async () => {
  const { user } = await playHero();
  user.sysncContent({ ca: 2 });
  // This hero is not `Charactar.main`, and that comparison is what makes the panel read-only.
  const visitor = SpineCreator.share().createHero(record({ na: '阿福', lv: 9 }, 3), new Node());
  const { part, isShown, texts } = await look<HeroView>('HeroView', visitor);
  expect(CONTROLS.filter(isShown)).toEqual([]);
  expect(part('equ_1').getComponent(Button)!.interactable).toBe(false);
  // `v2` is the second entry of `powers`, which is `close_power`.
  expect(texts('lv', 'v2')).toEqual(['等级9', String(visitor.propertyByName('close_power'))]);
});

test('once the server agrees, the helmet is taken off on every figure', async () => {
  const { server, player, hero } = await playHero();
  const { part, screen } = await look<HeroView>('HeroView');
  const toggle = part('showDress').getComponent(Toggle)!;
  // Looks the figure up at each call, so that the check is made on the one standing there after
  // the answer.
  const worn = () => part('heroNode').children.at(-1)!;
  server.faults.set('hero_fashion', { refuse: 4 }, 1);
  toggle.click();
  await play(0.5);
  // After the refusal the record and the helmet are as before, but the toggle keeps the state of
  // the click.
  expect([toggle.checked, player().hero!.has, hero.componentByName('EquComponent')!.isHatVisible()]).toEqual([
    false,
    1,
    true,
  ]);
  // The toggle went to false with the refused click, so two clicks lead through true back to
  // false, and the last request is again to take the helmet off.
  toggle.click();
  toggle.click();
  await play(0.5);
  expect([player().hero!.has, hero.componentByName('EquComponent')!.isHatVisible()]).toEqual([0, false]);
  expect(worn().getComponent<never>('EquComponent')).toMatchObject({ mHatVisible: 0 });
  expect(screen.valid).toBe(true);
});

test('a chosen pet shows at once and adds to the stats, and can only be chosen when there is one', async () => {
  const { user, hero, toasts } = await playHero();
  user.sysncContent({ ca: 2 });
  hero.setProperty('castle_level', 2);
  // The player has pet 2, but the zeros in `pids` mean that none is chosen yet.
  givePets([petRecord(2)], { pids: [0, 0] });
  const { screen, texts, isShown } = await look<HeroView>('HeroView');
  tap(screen, 'back.root.petNode.flySelect');
  // The button for flying pets passes type 2, and pet 2 is a ground pet, so there is none to
  // choose from.
  expect(toasts).toEqual(['TID_NO_PET_2']);
  expect(isShown('petNode.groundSelect.pet')).toBe(false);
  const alone = Number(texts('v1'));
  givePets([], { pids: [2, 0] });
  // Leaves time for the rolling numbers to settle before `v1`, the health, is compared.
  await play(2);
  expect(isShown('petNode.groundSelect.pet')).toBe(true);
  expect(Number(texts('v1'))).toBeGreaterThan(alone);
});
