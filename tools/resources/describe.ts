import { ROOT } from '../root';

/** An error in one line, with its place in the project. */
export function describe(error: unknown) {
  if (!(error instanceof Error)) return String(error);
  const place = error.stack?.split('\n').find((line) => line.includes(ROOT) && !line.includes('node_modules'));
  const where = place?.slice(place.indexOf(ROOT) + ROOT.length).replace(/\)$/, '');
  return `${error.message.split('\n')[0]}${where ? ` (${where})` : ''}`;
}
