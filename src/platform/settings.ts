import { given } from '../net/settings';

/** What the build was told of its platform: the file that `npm run build -- --settings` names. */
const told: Readonly<Record<string, string>> = JSON.parse(given.VITE_PLATFORM_SETTINGS || '{}');

/**
 * A platform's own settings: the names that the file may have, each with what it means. None of them stands in the code:
 * what the file lacks is empty, and what needs it is not offered.
 */
export function platformSettings<Name extends string>(meanings: Readonly<Record<Name, string>>) {
  const names = Object.keys(meanings) as Name[];
  return Object.fromEntries(names.map((name) => [name, told[name] ?? ''])) as Record<Name, string>;
}
