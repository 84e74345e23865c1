import { EffectSystem } from '../../battle/EffectSystem';
import { ExchangeType } from '../../core/tables/Enum';
import { format } from '../../core/texts/LocalizeService';
import { game } from '../../core/views/game';
import { ViewMan } from '../../core/views/ViewMan';
import { cheer } from '../../core/widgets/burst';
import { type Animation, type Label, moveTo, type Node, runAction, type TouchEvent } from '../../engine';
import { NetProtocol } from '../../net/NetProtocol';
import type { PetRecord } from '../../net/records';
import { starRow, startValuse, starUpgradeValues } from '../PetBase';
import { PetMan } from '../PetMan';
import { LAST_STAR_STEP, STEPS } from '../PetStar';
import { starCost, starObstacles } from '../rules';
import { showStars } from '../showPet';
import { type CostCell, showCosts } from './costs';
import { PetPage, type RaiseButton, say } from './PetPage';

/** One of the steps around the stars: taken, not taken, or the next one. */
interface Step {
  node: Node;
  now: Node;
  done: Node;
  select: Node;
  /** What it brings. */
  name: Label;
}

/** A flash on what has been raised. */
const RAISED = 39;
/** Seconds until the light of a new star has reached its place. */
const LANDS = 0.25;

/** Lights the pet's stars, step by step. */
export class StarPage extends PetPage {
  s!: Node[];
  /** By the places of their properties, from 1. On the screen they stand in the order in which they are taken. */
  upDone!: { node: Node; 1: Step; 2: Step; 3: Step; 4: Step; 5: Step; 6: Step; 7: Step; 8: Step };
  upgradeSpine!: Animation;
  cost!: CostCell[];
  castle!: Label;
  btnDone!: RaiseButton;

  /** In the order in which they are taken. */
  private get steps() {
    const { node, ...steps } = this.upDone;
    const order = (step: Step) => node.children.indexOf(step.node);
    return Object.values(steps)
      .map((step, place) => ({ ...step, place }))
      .sort((a, b) => order(a) - order(b));
  }

  protected draw(pet: PetRecord) {
    const means = PetMan.share().means();
    const isLast = pet.star >= LAST_STAR_STEP;
    // Within the star: 1 while none of its eight steps is taken, 0 when all are.
    const step = pet.star % STEPS;
    const gains = step ? startValuse(pet) : starUpgradeValues(pet);
    for (const [index, { now, done, select, name, place }] of this.steps.entries()) {
      const isTaken = !isLast && (!step || index < step - 1);
      now.active = isTaken;
      done.active = !isTaken;
      select.active = !isLast && index === step - 1;
      name.text = isLast ? 'MAX' : `+${gains[place]!.toFixed(2)}`;
    }
    showStars(this.s, pet.star);
    showCosts(this.cost, isLast ? [] : starCost(pet), means.items);
    const level = starRow(pet.star)?.ca ?? 0;
    this.castle.node.active = !isLast && means.level < level;
    this.castle.text = format('TID_PET_ST_CASTLE', level);
    this.btnDone.red.active = !starObstacles(pet, means).length;
  }

  explain({ currentTarget }: TouchEvent) {
    ViewMan.share().showTipsView(currentTarget.tag, currentTarget);
  }

  raise() {
    this.ask(
      (pet) => starObstacles(pet, PetMan.share().means()).slice(0, 1),
      {
        last: say('TID_PET_PROP_MAX'),
        level: say('TID_PET_GD_CASTLE_LESS'),
        items: () => {
          const isNextStar = (this.pet?.star ?? 0) % STEPS === 0;
          game.toast?.show('TID_PET_PROP_LESS');
          ViewMan.share().pushView('ExchangeView', { id: isNextStar ? ExchangeType.evolu : ExchangeType.life });
        },
      },
      ({ id }, answered) => NetProtocol.share().petUpStar(id, answered),
      ({ star }) => {
        game.toast?.show('TID_PET_STAR_DONE');
        if (star % STEPS === 0) this.lightStar();
        else this.flash(this.steps[(star % STEPS) - 1]!.node);
      },
    );
  }

  private flash(step: Node) {
    EffectSystem.share().allocSfx(step, { x: 0, y: 0 }, RAISED);
    cheer(step);
  }

  /** A light gathers in the ring and lands where the newest star then shows. */
  private lightStar() {
    const { node } = this.upgradeSpine;
    const newest = this.newestStar();
    node.setPosition(this.upDone.node.x, this.upDone.node.y - 180);
    newest.opacity = 0;
    const shine = () => {
      newest.opacity = 255;
      cheer(newest);
    };
    this.upgradeSpine.play('huiJu', {
      onEnd: (ended) => {
        if (!ended) return shine();
        const { x, y } = this.node.toLocal(newest.toWorld());
        runAction(node, moveTo(0.15, x, y));
        this.upgradeSpine.play('boomStar', {
          onEnd: () => {
            node.active = false;
          },
        });
        this.scheduleOnce(shine, LANDS);
      },
    });
  }

  private newestStar() {
    const star = starRow(this.pet?.star ?? 1)?.star ?? 1;
    return this.s[(star - 1) % this.s.length]!;
  }
}
