import { ViewMan } from '../core/views/ViewMan';
import { grown } from '../hero/looks';

export const looks = {
  TravelDropPreviewView: async () => {
    await grown();
    ViewMan.share().pushView('TravelDropPreviewView');
  },
};
