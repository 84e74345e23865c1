import { call, popup } from '../../resources/kit';
import { roadSigns } from './roadSign.parts';

export default popup('FastEntryView', {
  size: 'small',
  title: 'TID_FAST_ENTRY',
  about: 'world',
  close: call('close'),
  parts: roadSigns(),
});
