/*
 * Lays out the talent screen for the ids in `Talent`.
 */
import { learningScreen } from './learning.parts';

export default learningScreen({ view: 'TalentView', kind: 'talent', ids: [2, 3, 4], height: 224 });
