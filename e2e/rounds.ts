import type { Player } from './Player';

const ROAD = 'HomeView.back.menu.float.group.scroll';

/** From home to the road and back. */
async function walk(player: Player) {
  await player.taps(ROAD);
  await player.reads('挑战Boss');
  await player.taps('广场');
  await player.reads('推图');
}

/** A fight that is given up. */
async function fight(player: Player) {
  await player.taps(ROAD);
  await player.taps('挑战Boss');
  await player.reads('第1关');
  await player.taps('暂停');
  await player.taps('放弃战斗');
  await player.reads('挑战Boss');
  await player.taps('广场');
  await player.reads('推图');
}

/** Out of the game and in again. */
async function leave(player: Player) {
  await player.taps('HomeView.avatar');
  await player.taps('返回登录');
  await player.enters();
  await player.reads('推图');
}

/** A look at the pets, and at what they are doing. */
async function visitPets(player: Player) {
  await player.taps('HomeView.back.menu.float.group.home');
  await player.taps('PetsView.root.culture');
  await player.taps('PetsCultureView.back.root.quit');
  await player.reads('孵化');
  await player.taps('广场');
  await player.reads('推图');
}

/** Things that players do again and again. Each begins and ends at home. */
export const rounds = { walk, fight, visitPets, leave };
