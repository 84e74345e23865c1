import { call, column, emptyHint, popup } from '../../resources/kit';
import { DailyTask } from './DailyTask';
import { GAP, taskRow } from './row.parts';

export default popup('DailyTaskView', {
  width: 980,
  height: 1150,
  title: 'TID_DAILY_TASK_VIEW_TILE',
  about: 'world',
  close: call('close'),
  children: [
    ...column(
      DailyTask.map((_, index) => taskRow({ hasName: true, name: `row${index + 1}`, active: false })),
      { gap: GAP, y: -14 },
    ),
    emptyHint('TID_TASKS_EMPTY', { name: 'empty', active: false }),
  ],
});
