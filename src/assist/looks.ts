import { ViewMan } from '../core/views/ViewMan';
import { grown } from '../hero/looks';
import { host } from '../host/host';
import { reply } from '../host/test/lookHost';
import { ownPets } from '../pets/test/pets';
import { AssistSystem } from './AssistSystem';
import { PetHelp } from './PetHelp';
import { PetsIllustrated } from './PetsIllustrated';
import { polished } from './rules';

const ALL = PetsIllustrated.map(({ id }) => id);
const SOME = [1, 2, 5, 17, 22, 33, 81, 102, 113];

/** The player's pets, and for each open place how far it is polished and the pet in it. */
async function own(pets: readonly number[], places: readonly [done: number, pid: number][] = [], nm = 0) {
  await grown(ownPets().filter(({ id }) => pets.includes(id)));
  const is = places.map(([done, pid], i) => ({
    id: PetHelp[i]!.id,
    tp: PetHelp[i]!.tp,
    pid,
    ...polished(PetHelp[i]!, done),
  }));
  reply('pet_help_info', { rs: 0, is, nm });
  AssistSystem.share().info();
}

const book = (pets: readonly number[]) => async () => {
  await own(pets);
  ViewMan.share().pushView('PetsIllustratedview');
};
const places =
  (open: readonly [done: number, pid: number][], nm = 0) =>
  async () => {
    await own(SOME, open, nm);
    host.after(500, () => ViewMan.share().pushView('PetsAssistView'));
  };

export const looks = {
  PetsIllustratedview: book(SOME),
  'PetsIllustratedview-none': book([]),
  'PetsIllustratedview-all': book(ALL),
  PetsAssistView: places([
    [60, 1],
    [0, 0],
  ]),
  'PetsAssistView-shut': places([]),
  'PetsAssistView-best': places(
    [
      [800, 33],
      [1200, 2],
      [300, 0],
    ],
    2,
  ),
  PetAddView: async () => {
    await own(SOME, [[60, 1]]);
    host.after(500, () => ViewMan.share().pushView('PetAddView', { type: 1, id: 1, callBack() {} }));
  },
};
