import { iconByQuality } from '../core/tables/DataCenter';
import { get } from '../core/texts/LocalizeService';
import { awaitPicture, loadSpriteFrameAtlas } from '../core/zorv';
import type { Label, Node } from '../engine';
import type { PetRecord } from '../net/records';
import { dataBy, nameByPet, powerByPet, qualityByPet, starRow } from './PetBase';
import { growRank } from './Pets';

// How every screen shows a pet.

const RANKS = 'texture/pet/star';

/** By quality, from 1; they are read on a dark rim. */
const COLORS = [0xffffff, 0xa8ec7c, 0x8ed2ff, 0xd9b4ff, 0xffc24a];

/** The parts of `petHead`. */
export interface PetHead {
  q: Node;
  head: Node;
  gd: Node;
}

/** What is shown of a pet that the player need not own: without a grade it has the quality of its kind. */
export type ShownPet = Pick<PetRecord, 'id'> & Partial<PetRecord>;

const qualityOf = ({ id, gd }: ShownPet) => (gd ? qualityByPet({ gd }) : (dataBy(id)?.grade ?? 1));

export function showHead({ q, head, gd }: PetHead, pet: ShownPet) {
  loadSpriteFrameAtlas('texture/texture2', iconByQuality(qualityOf(pet)), awaitPicture(q));
  loadSpriteFrameAtlas('texture/Pet', String(pet.id), awaitPicture(head));
  showGrowth(gd, pet.id);
}

export const showGrowth = (badge: Node, petId: number) =>
  loadSpriteFrameAtlas(RANKS, dataBy(petId)?.grow.toLowerCase() ?? '', awaitPicture(badge));

export const getColor = (quality: number) => COLORS[quality - 1] ?? 0xffffff;

/** In the colour of its quality. */
export function showName(label: Label, pet: ShownPet, suffix = '') {
  label.text = get(nameByPet(pet.id)) + suffix;
  label.node.color = getColor(qualityOf(pet));
}

/** One number for each star that is shown: every five stars begin the row anew in the next colour. */
export function checkStar(star: number) {
  const full = Math.floor(star / 5);
  return Array.from({ length: Math.min(star, 5) }, (_, index) => (index < star % 5 ? full : full - 1));
}

/** The stars of a star step. Grey ones, which are the first of their atlas, stand for stars that are not lit. */
export function showStars(stars: readonly Node[], step: number) {
  const lit = checkStar(starRow(step)?.star ?? 1);
  for (const [index, star] of stars.entries()) {
    star.active = index < lit.length;
    if (star.active) loadSpriteFrameAtlas(RANKS, String(lit[index]! + 1), awaitPicture(star));
  }
}

/** As lists show them: the strongest first, and of equals the more gifted. */
export const byPower = (pets: readonly PetRecord[]) =>
  [...pets].sort((a, b) => powerByPet(b) - powerByPet(a) || growRank(b.id) - growRank(a.id));
