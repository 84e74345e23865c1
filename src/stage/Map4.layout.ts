/*
 * Lays out the fourth chapter's map with the shared builder.
 */
import { chapterMap } from './chapterMap';

export default chapterMap(4);
