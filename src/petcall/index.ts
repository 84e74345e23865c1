import type { Room } from '../core/room';
import { petcall as commands } from '../net/operations/petcall';
import { Calling, freeCall } from './Calling';
import type { Summoned } from './PetsCallRewardView';
import { CALL_LEVEL } from './rules';

export const petcall: Room = {
  components: {
    CallStage: () => import('./CallStage').then((module) => module.CallStage),
    PetShow: () => import('./PetShow').then((module) => module.PetShow),
    TicketShop: () => import('./TicketShop').then((module) => module.TicketShop),
    PetsCallView: () => import('./PetsCallView').then((module) => module.PetsCallView),
    PetsCallRewardView: () => import('./PetsCallRewardView').then((module) => module.PetsCallRewardView),
    PetsPreview: () => import('./PetsPreview').then((module) => module.PetsPreview),
  },
  login: { news: [(done) => Calling.share().petCallInfo(() => done())] },
  commands,
  catchUp: () => Calling.share().petCallInfo(undefined, true),
  badges: [freeCall],
  entrances: [
    {
      view: 'PetsCallView',
      at: ['PetsView/bg/call'],
      lock: { id: 15, level: CALL_LEVEL, look: 'tells', text: 'TID_UNLOCK_PET_CALL_TIPS' },
    },
  ],
};

declare module '../core/views/ViewMan' {
  interface Views {
    PetsCallView: undefined;
    PetsCallRewardView: Summoned;
    PetsPreview: undefined;
  }
}
