import { call, emptyHint, popup } from '../../resources/kit';
import { DailyTask } from './DailyTask';
import { taskRows } from './row.parts';

export default popup('DailyTaskView', {
  title: 'TID_DAILY_TASK_VIEW_TILE',
  about: 'world',
  close: call('close'),
  parts: [taskRows(DailyTask.length, { hasName: true }), emptyHint('TID_TASKS_EMPTY', { active: false })],
});
