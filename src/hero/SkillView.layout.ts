import { learningScreen } from './learning.parts';

export default learningScreen({ view: 'SkillView', kind: 'skill', ids: [1, 2, 3, 4, 5], height: 130 });
