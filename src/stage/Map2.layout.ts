/*
 * Lays out the second chapter's map with the shared builder.
 */
import { chapterMap } from './chapterMap';

export default chapterMap(2);
