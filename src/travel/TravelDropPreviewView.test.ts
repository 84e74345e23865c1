import { expect, test } from 'vitest';
import { newClient, view } from '../account/test/client';
import { ViewMan } from '../core/views/ViewMan';
import { RewardSlot } from '../core/widgets/RewardSlot';
import { UserSystem } from '../net/UserSystem';
import type { TravelDropPreviewView } from './TravelDropPreviewView';
import layout from './TravelDropPreviewView.layout';

test.each([
  { level: 22, next: 'TID_ITEM_3302', said: [] },
  { level: 100, next: 'TID_ITEM_3304', said: ['TID_HAD_MAX_LV'] },
])('at level $level the player sees what it brings, and looks ahead and back', async ({ level, next, said }) => {
  const { toasts } = newClient({ TravelDropPreviewView: layout });
  UserSystem.share().updateHostUser({ id: 1, cd: 1, sk: '', sn: '', dd: {}, dt: 0, ca: level });
  ViewMan.share().pushView('TravelDropPreviewView');
  const screen = await view<TravelDropPreviewView>('TravelDropPreviewView');
  const shown = () => screen.item.content.children.map((slot) => slot.getComponent(RewardSlot)!.words.text);
  const now = shown();
  const tabs = screen.node.child('back')!.child('root')!.child('tabs')!.children;
  for (const tab of [tabs[1]!, tabs[0]!]) {
    screen.onTabClick({ node: tab } as never);
    expect(shown()).toEqual(tab.tag ? [next, now[1]] : now);
  }
  expect(toasts).toEqual(said);
});
