import { call, popup } from '../../resources/kit';
import { roadSigns } from './roadSign.parts';

export default popup('FastEntryView', {
  width: 800,
  height: 620,
  title: 'TID_FAST_ENTRY',
  about: 'world',
  close: call('close'),
  children: roadSigns({ y: -34 }),
});
