import { given } from '../net/settings';

/** The platform's settings, from the file that `npm run build -- --settings` names. */
const told: Readonly<Record<string, string>> = JSON.parse(given.VITE_PLATFORM_SETTINGS || '{}');

/**
 * A platform's own settings, by the names that the file can have. Their values are never part of the code. Those that
 * the file lacks are empty, and what needs them is not offered.
 */
export function platformSettings<Name extends string>(meanings: Readonly<Record<Name, string>>) {
  const names = Object.keys(meanings) as Name[];
  return Object.fromEntries(names.map((name) => [name, told[name] ?? ''])) as Record<Name, string>;
}
