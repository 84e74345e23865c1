/** A share as players read it: "48.3%", "20%". */
export const inPercent = (share: number) => `${Number((share * 100).toFixed(1))}%`;
