import { ROOT } from '../root';

/** In one line what went wrong, and where in the project. */
export function describe(error: unknown) {
  if (!(error instanceof Error)) return String(error);
  const place = error.stack?.split('\n').find((line) => line.includes(ROOT) && !line.includes('node_modules'));
  const where = place?.slice(place.indexOf(ROOT) + ROOT.length).replace(/\)$/, '');
  return `${error.message.split('\n')[0]}${where ? ` (${where})` : ''}`;
}
