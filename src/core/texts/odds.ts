/** A share as players read it: "48.3%", "20%". */
export const inPercent = (share: number) => `${Number((share * 100).toFixed(1))}%`;

/** What may come of something, and how often compared with the others. */
export interface Outcome {
  name: string;
  ht: number;
}

/** The chance of each thing, the likeliest first; what is as likely as others stands with them: "A40%，B、C各30%". */
export function sayOdds(outcomes: readonly Outcome[]) {
  const weights = new Map<string, number>();
  for (const { name, ht } of outcomes) weights.set(name, (weights.get(name) ?? 0) + ht);
  const all = [...weights.values()].reduce((sum, ht) => sum + ht, 0);
  return [...new Set(weights.values())]
    .sort((a, b) => b - a)
    .map((weight) => {
      const names = [...weights.keys()].filter((name) => weights.get(name) === weight);
      return `${names.join('、')}${names.length > 1 ? '各' : ''}${inPercent(weight / all)}`;
    })
    .join('，');
}
