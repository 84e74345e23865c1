import { ViewMan } from '../core/views/ViewMan';
import { looks as home } from '../home/looks';
import { host } from '../host/host';

export const looks = {
  LandView: () => ViewMan.share().pushView('LandView', () => {}),
  StandInView: async () => {
    await home.HomeView();
    const nothing = () => {};
    const answers = ['TID_STAND_IN_PAY', 'TID_STAND_IN_PAY_LATE', 'TID_STAND_IN_REFUSE'].map(
      (words) => [words, nothing] as const,
    );
    host.after(500, () => ViewMan.share().pushView('StandInView', { text: '一袋钻石\n￥30', answers }));
  },
};
