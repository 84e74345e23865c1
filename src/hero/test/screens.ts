import { vi } from 'vitest';
import { allTexts } from '../../../resources/texts/read';
import { newClient, tap, view } from '../../account/test/client';
import alertLayout from '../../core/popups/AlertDialogView.layout';
import { Skin } from '../../core/tables/Skin';
import { i18n } from '../../core/texts/i18n';
import { ViewMan } from '../../core/views/ViewMan';
import { loadResource, seekNode } from '../../core/zorv';
import { type Component, Label, Node } from '../../engine';
import { Refining } from '../../equipment/Refining';
import { play } from '../../host/test/play';
import { NetProtocol } from '../../net/NetProtocol';
import type { HeroRecord } from '../../net/records';
import { UserSystem } from '../../net/UserSystem';
import { Charactar } from '../Charactar';
import type { HeroScreenName } from '../HeroScreen';
import heroLayout from '../HeroView.layout';
import propLayout from '../PropView.layout';
import skillLayout from '../SkillView.layout';
import { SpineCreator } from '../SpineCreator';
import talentLayout from '../TalentView.layout';

const texts = await allTexts();

const layouts = {
  HeroView: heroLayout,
  PropView: propLayout,
  SkillView: skillLayout,
  TalentView: talentLayout,
  AlertDialogView: alertLayout,
  ShopView: {},
};

/** A player of a local game server, whose hero stands at home and has grown as the record says. */
export async function playHero(grown: Partial<HeroRecord> = {}) {
  const client = await newClient(layouts);
  const { server } = client;
  UserSystem.share().login(null, null, null, () => NetProtocol.share().selectHero(1, '小满', 1, 2, 3), vi.fn());
  for (const spine of ['men', 'women']) loadResource(`spines/${spine}`, 'skeleton', 1);
  for (const table of [Skin, Refining]) table.loadJSON();
  await play(0.1);
  Object.assign(i18n, { languages: { zh: texts }, curLang: 'zh' });
  const player = () => [...server.players.all()][0]!;
  const user = UserSystem.share().hostUser()!;
  Object.assign(player().hero!, grown);
  Charactar.main = SpineCreator.share().createHero(player().hero!, new Node(), user);
  Charactar.main.hostHero = true;
  return { ...client, user, player, hero: Charactar.main };
}

/** Opens a screen, and returns functions to read it. */
export async function look<T extends Component>(name: HeroScreenName, hero?: Charactar) {
  ViewMan.share().pushView(name, hero);
  const screen = await view<T>(name);
  const part = (path: string) => seekNode(`back.root.${path}`, screen.node)!;
  return {
    screen,
    part,
    text: (path: string) => part(path).getComponent(Label)!.text,
    texts: (...paths: string[]) => paths.map((path) => part(path).getComponent(Label)!.text),
    isShown: (path: string) => part(path).live,
  };
}

/** Accepts the question on the screen. */
export const sayYes = () =>
  tap(
    ViewMan.share().activedView('AlertDialogView')!.getComponent('AlertDialogView')!,
    'back.back.root.answers.button2',
  );
