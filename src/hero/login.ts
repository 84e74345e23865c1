import type { Work } from '../core/loading/LoaderBase';
import { loadResource } from '../core/zorv';
import { NetProtocol } from '../net/NetProtocol';
import { Network } from '../net/Network';
import { ok } from '../net/operation';
import type { HeroRecord } from '../net/records';
import { PetMan } from '../pets/PetMan';
import { CharactarSystem } from './CharactarSystem';

/** The player's hero as sent at the login. Later changes go to the figure only. */
let ownRecord: HeroRecord | null = null;

export const askForHero: Work = (done) => {
  const ask = NetProtocol.share().infoByHero((_, reply) => {
    if (!ok(reply)) return;
    ownRecord = reply;
    PetMan.share().syncHero(reply);
  });
  ask.ended(done);
};

/** The same during the game, where newer data can be known already. */
export const askAnew = () =>
  NetProtocol.share().infoByHero((status, reply) => {
    if (!ok(reply)) return;
    const { rs, rv, ...sh } = reply;
    Network.sysner()(status, { rv, sh });
  });

export const loadFigures: Work = (done) => {
  const figures = ['spines/men', 'spines/women'];
  let left = figures.length;
  for (const figure of figures) loadResource(figure, 'skeleton', 10, () => --left || done());
};

/** Puts the hero on the home scene when its clothes have loaded. */
export const placeHero: Work = (done) => {
  const record = ownRecord;
  if (!record) return done(false);
  loadResource(`texture/skin${record.hid}`, 'atlas', 3, () => {
    CharactarSystem.share().createCharactar(record, true);
    done();
  });
};
