import { beforeEach, expect, test, vi } from 'vitest';
import { host } from '../../host/host';
import { play } from '../../host/test/play';
import type { TestHost } from '../../host/test/TestHost';
import { SoundTable } from '../tables/SoundTable';
import { AudioSystem } from './AudioSystem';

const machine = host as TestHost;
const audio = AudioSystem.share();
const files = () => machine.heard.map((path) => path.replace(/^sound\/|\.mp3$/g, ''));

for (const file of Object.values(SoundTable).flat()) machine.files.set(`sound/${file}.mp3`, '');
beforeEach(() => {
  machine.heard.length = 0;
});

test('a name plays its file, one of the first two of a list, or nothing', async () => {
  audio.play('click');
  audio.play('nobody knows' as 'click');
  await play();
  expect(files()).toEqual(['100']);

  for (let i = 0; i < 40; i++) {
    audio.play('block');
    await play(0.1);
  }
  expect([...new Set(files())].sort()).toEqual(['100', '212', '213']);
});

test('a sound that is asked for twice at once is heard once', async () => {
  audio.play('close_view');
  audio.play('close_view');
  audio.play('click');
  await play(0.1);
  audio.play('close_view');
  await play();
  expect(files().sort()).toEqual(['100', 'close_view', 'close_view']);
});

test('the music is what was asked for last', async () => {
  audio.playMusic('login');
  audio.playMusic('stageFight');
  await play();
  expect([...machine.playing].filter(({ loop }) => loop)).toEqual([
    expect.objectContaining({ path: 'sound/2.mp3', volume: 1 }),
  ]);
});

test('leaving a screen does not stop what plays', async () => {
  audio.playMusic('login');
  await play();
  const before = machine.playing.size;
  audio.stop();
  audio.stopByMusic();
  audio.stopBySound();
  audio.stopAudio(1);
  audio.setVolume(1, 0);
  await play();
  expect(before).toBeGreaterThan(0);
  expect(machine.playing.size).toBe(before);
});

test('music makes room for a result; at home it goes on where it was left, in fights it begins anew', async () => {
  const heard = () => [...machine.playing].find(({ loop }) => loop);
  audio.playMusic('login');
  await play(1);
  // Other tests have heard some of it.
  const first = heard()!.position;
  await play(6);
  audio.playMusic('login');
  await play(1);
  expect(heard()!.position - first).toBeCloseTo(7, 0);

  audio.playMusic('stageFight');
  await play(5);
  audio.fadeMusic();
  await play(0.1);
  expect(heard()?.volume).toBeLessThan(0.8);
  await play(0.2);
  expect(heard()).toBeUndefined();

  audio.playMusic('login');
  await play(1);
  expect(heard()!.position - first).toBeCloseTo(8, 0);
  audio.playMusic('stageFight');
  await play(1);
  expect(heard()?.position).toBeCloseTo(1, 0);
});

test('a new volume holds at once and is saved once', async () => {
  audio.playMusic('login');
  await play();
  const save = vi.spyOn(machine.storage, 'set');
  audio.setVolumeByMusic(0);
  audio.setVolumeByMusic(0);
  expect([...machine.playing].find(({ loop }) => loop)?.volume).toBe(0);
  expect(save).toHaveBeenCalledExactlyOnceWith('setting.ptd', '{"music_volume":0}');
  audio.setVolumeByMusic(1);
});

test('each moment of a fight, each kind of button and each place has its sound', () => {
  const wanted = `
    login stageFight castleFight stageFightWin stageFightLose click invalidTouch button_award button_bag button_caption
    button_colse button_confirm button_select buy_btn button_return button_receive button_receive_failed buy_success
    button_spell market_buy_success useSkill1 useSkill2 useSkill3 useSkill4 useSkill5 useItem1001 useItem1002
    useItem1003 useItem1004 useItem1005 useItem1006 dodge block relive ranged_bom ranged_bow ranged_jav attack crit
    die1 die2 die3 die4 die5 dropBottle open_view close_view fireing signok castle_up_start castle_up_end forge_ok
    forge_show firegold1 firegold2 firegold3 fruit_click baodeng fanye fruit_star1 fruit_star2 shuzigundong tiejiangpu
    wakuang zhuandong collect equipUpgrade equipUpgradeComplete fire shot_on attacked_notice monsterEnter frut_item
    pet_enter_skill pet_range_atk shilianchou`;
  expect(wanted.match(/\w+/g)!.filter((name) => !(name in SoundTable))).toEqual([]);
});
