/** Where a text has a place for a value: "<1>" in mails, "{1}" in announcements. */
export const MARK = { mail: /<(\d+)>/g, announcement: /\{(\d+)\}/g } as const;

/**
 * Fills the numbered places of a text, each once. What is filled in is never read again: a name can hold a place's mark,
 * and stays as it is.
 */
export function fillPlaces(text: string, mark: RegExp, values: readonly (string | number)[]) {
  const left = new Map(values.map((value, index) => [index + 1, String(value)]));
  return text.replace(mark, (place, number) => {
    const value = left.get(Number(number));
    left.delete(Number(number));
    return value ?? place;
  });
}
