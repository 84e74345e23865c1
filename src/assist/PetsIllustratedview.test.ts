import { expect, test } from 'vitest';
import { isOpen, newClient, tap, view } from '../account/test/client';
import { ViewMan } from '../core/views/ViewMan';
import { loadResource } from '../core/zorv';
import { play } from '../host/test/play';
import { dataBy } from '../pets/PetBase';
import { givePets, petRecord } from '../pets/test/pets';
import { BookShelf, type PetsIllustratedview } from './PetsIllustratedview';
import layout from './PetsIllustratedview.layout';

test('the book shows which pets the player has, what all of them add, and leads to the other pages', async () => {
  newClient({ PetsIllustratedview: layout, PetsAssistView: {} });
  givePets([petRecord(2), petRecord(1)]);
  loadResource(`spines/${dataBy(2)!.spine}`, 'skeleton', 1);
  await play(0.1);
  ViewMan.share().pushView('PetsIllustratedview');
  const book = await view<PetsIllustratedview>('PetsIllustratedview');
  const cards = book.pages.content.children.flatMap((line) => line.getComponent(BookShelf)?.card ?? []);
  const shown = cards.filter(({ node }) => node.active);
  const met = shown.filter(({ lock }) => !lock.active).map(({ node }) => node.tag);
  expect([shown.length, met]).toEqual([18, [2, 1]]);
  expect(book.total.map(({ text }) => text)).toEqual(['0', '0', '20', '0', '0', '0', '0', '40']);

  tap(book, 'back.root.tag_2');
  await play(0.5);
  expect([isOpen('PetsIllustratedview'), isOpen('PetsAssistView')]).toEqual([false, true]);
});
