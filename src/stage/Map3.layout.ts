/*
 * Lays out the third chapter's map with the shared builder.
 */
import { chapterMap } from './chapterMap.parts';

export default chapterMap(3);
