import { ExchangeType } from '../core/tables/Enum';
import { ItemId } from '../core/tables/ItemId';
import { ViewMan } from '../core/views/ViewMan';
import type { Node } from '../engine';
import { Charactar } from '../hero/Charactar';
import { SpineCreator } from '../hero/SpineCreator';
import { NetProtocol } from '../net/NetProtocol';
import { UserSystem } from '../net/UserSystem';
import { FigureChoice } from './FigureChoice';

/** The player gives the hero another figure and another face, for a card. */
export class AvatarHeadView extends FigureChoice {
  /** The figure and its looks before the change. */
  private before: { heroId: number; looks: readonly number[] } = { heroId: 1, looks: [] };

  override onLoad() {
    const equipment = Charactar.main?.componentByName('EquComponent');
    const heroId = Charactar.main?.propertyByName('id') ?? 1;
    this.looks = [6, 7, 8].map((slot) => equipment?.displayInfoByIndex(slot)[0] || 1);
    this.before = { heroId, looks: [...this.looks] };
    this.checkSex(heroId);
  }

  override start() {
    this.choiceHeroId(this.before.heroId);
  }

  /** The player's own hero in another body. */
  protected createHero(hid: number, parent: Node) {
    const figure = SpineCreator.share().createHeroByData({ hid }, parent, null, true);
    const worn = figure.componentByName('EquComponent');
    if (worn) Charactar.main?.componentByName('EquComponent')?.copyPropsTo(worn);
    figure.componentByName('Avatar')?.updateDisplay();
    return figure;
  }

  onStart() {
    const { heroId, looks } = this.before;
    if (this.mHeroId === heroId && this.looks.every((look, index) => look === looks[index])) return;
    if (UserSystem.share().hostUser()?.numByItem(ItemId.FigureCard)) this.modifyFigure();
    else ViewMan.share().pushView('ExchangeView', { id: ExchangeType.avatar });
  }

  private modifyFigure() {
    const [hair = 1, eyes = 1, mouth = 1] = this.looks;
    ViewMan.share().openNetBusy();
    NetProtocol.share().modifyHeroFigure(this.mHeroId, hair, eyes, mouth, () => this.close());
  }
}

declare module '../core/views/ViewMan' {
  interface Views {
    AvatarHeadView: undefined;
  }
}
