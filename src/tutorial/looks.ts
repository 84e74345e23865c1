import { ViewMan } from '../core/views/ViewMan';

export const looks = {
  StoryView: () => ViewMan.share().pushView('StoryView', () => {}),
};
