import { expect, test } from 'vitest';
import { ViewMan } from '../core/views/ViewMan';
import { seekNode } from '../core/zorv';
import { Label, Toggle } from '../engine';
import { play } from '../host/test/play';
import type { NoticeView } from './NoticeView';
import noticeLayout from './NoticeView.layout';
import { ServerSystem } from './ServerSystem';
import serverPageLayout from './ServerWebView.layout';
import type { ServiceSelect } from './ServiceSelect';
import selectLayout from './ServiceSelect.layout';
import { isOpen, newClient, tap, view } from './test/client';
import type { WebPageView } from './WebPageView';

test('the player reads one notice after the other', async () => {
  newClient({ NoticeView: noticeLayout });
  const ct = new Date(2019, 2, 7, 9, 5).getTime();
  ViewMan.share().pushView('NoticeView', [
    { tl: '一', cn: '<b>甲</b>', ct },
    { tl: '二', cn: '乙', ct },
  ]);
  const screen = await view<NoticeView>('NoticeView');
  expect([screen.heading.text, screen.label.text, screen.time.text]).toEqual([
    '一',
    '<b>甲</b>',
    '2019/03/07 09:05:00',
  ]);
  tap(screen, 'back.root.quit');
  expect(screen.heading.text).toBe('二');
  tap(screen, 'back.root.quit');
  await play(0.5);
  expect(isOpen('NoticeView')).toBe(false);
});

/** The chooser with so many zones, of which some are closed. */
async function openZones(count: number, ...closed: number[]) {
  const { list } = newClient({ ServiceSelect: selectLayout });
  const zone = (index: number) => ({ id: index + 1, sort: index, st: closed.includes(index + 1) ? 0 : 3 });
  list(
    Array.from({ length: count }, (_, index) => ({ ...zone(index), boom: index === 4 ? 1 : 0 })),
    { ids: [7] },
  );
  ServerSystem.share().serverList(() => {});
  await play(0.1);
  ViewMan.share().pushView('ServiceSelect');
  const screen = await view<ServiceSelect>('ServiceSelect');
  const tabs = screen.mark.node.children;
  return {
    screen,
    tabs: () => tabs.slice(2).map((tab) => seekNode('text', tab)?.getComponent(Label)?.text),
    choose: (index: number) => tabs[index]!.getComponent(Toggle)!.check(),
    cells: () => screen.content.getAllUsedCells().map(({ tag }) => tag),
  };
}

test('zones stand in pages of ten, and closed ones leave no gap', async () => {
  const { tabs, choose, cells } = await openZones(25, 3, 24);
  expect(tabs()).toEqual(['1-10区', '11-20区', '21-30区']);
  expect(cells()).toEqual([5]);
  choose(1);
  expect(cells()).toEqual([7]);
  choose(2);
  expect(cells()).toEqual([1, 2, 4, 5, 6, 7, 8, 9, 10, 11]);
  choose(4);
  expect(cells()).toEqual([21, 22, 23, 25]);
});

test('a tap on a zone leads there', async () => {
  const { screen, choose } = await openZones(12);
  choose(3);
  tap(screen, 'back.root.scrollView.content.cell12');
  await play(0.5);
  expect([ServerSystem.share().getCurrentPart()?.id, isOpen('ServiceSelect')]).toEqual([12, false]);
});

test('a page is shown over the game until it asks to be closed; only safe ones are', async () => {
  const { host } = newClient({ ServerWebView: serverPageLayout });
  ViewMan.share().pushView('ServerWebView', 'https://help.test/');
  await view<WebPageView>('ServerWebView');
  expect(host.page).toMatchObject({ address: 'https://help.test/', closeScheme: 'closepage' });
  host.page?.onClose();
  await play(0.1);
  expect([isOpen('ServerWebView'), host.page]).toEqual([false, null]);
  ViewMan.share().pushView('ServerWebView', 'http://help.test/');
  await play(0.5);
  expect([isOpen('ServerWebView'), host.page]).toEqual([false, null]);
});
