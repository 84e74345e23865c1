import { view } from '../../account/test/client';
import { PetSkills } from '../../companion/PetSkills';
import { Item } from '../../core/tables/Item';
import { provideLayouts } from '../../core/test/layouts';
import { type Opening, ViewMan, type ViewName } from '../../core/views/ViewMan';
import { seekNode } from '../../core/zorv';
import type { Component, NodeData } from '../../engine';
import { tap } from '../../engine/test/scene';
import { playHero } from '../../hero/test/screens';
import { play } from '../../host/test/play';
import type { PetRecord } from '../../net/records';
import { PetMan } from '../PetMan';

interface Owned {
  pets: readonly PetRecord[];
  items?: Readonly<Record<number, number>>;
  level?: number;
  gold?: number;
}

/** A player of a local game server who has these pets and means, and one screen about them. */
export async function petScreen<T extends Component>(
  name: ViewName,
  layout: NodeData,
  data: unknown,
  { pets, items = {}, level = 30, gold = 0 }: Owned,
) {
  const game = await playHero();
  for (const table of [Item, PetSkills]) table.loadJSON();
  provideLayouts({ [name]: layout, ExchangeView: {}, FastEntryView: {}, RewardItemView: {} });
  await play(0.1);
  const { user, player } = game;
  Object.assign(player(), { items: { ...items }, pets: Object.fromEntries(pets.map((pet) => [pet.id, { ...pet }])) });
  Object.assign(player().user, { ca: level, gd: gold });
  user.sysncContent({ ca: level, gd: gold });
  user.sysncItems(Object.entries(items).map(([id, nm]) => ({ id: Number(id), nm })));
  PetMan.share().syncPets(pets);
  ViewMan.share().open({ view: name, data } as Opening);
  const screen = await view<T>(name);
  await play(0.4);
  const press = async (path: string) => {
    tap(seekNode(`back.root.${path}`, screen.node)!.toWorld());
    await play(0.6);
  };
  return { ...game, screen, press, pet: (id: number) => player().pets[id]! };
}
