interface Size {
  width: number;
  height: number;
}

const LARGEST = 2048;
/** Empty pixels between pictures, so that none bleeds into the next when it is scaled. */
const GAP = 2;

/** Places pictures in rows, the tallest first, on a sheet that is about square. Returns the places in the given order. */
export function pack(sheet: string, pictures: readonly Size[]) {
  const area = pictures.reduce((sum, { width, height }) => sum + (width + GAP) * (height + GAP), 0);
  const widest = Math.max(...pictures.map((picture) => picture.width));
  const width = Math.min(LARGEST, Math.max(widest, Math.ceil(Math.sqrt(area * 1.06))));
  const places = pictures.map(() => ({ x: 0, y: 0 }));
  let [x, y, shelf] = [0, 0, 0];
  for (const [index, picture] of [...pictures.entries()].sort(([, a], [, b]) => b.height - a.height)) {
    if (x + picture.width > width) [x, y, shelf] = [0, y + shelf + GAP, 0];
    places[index] = { x, y };
    x += picture.width + GAP;
    shelf = Math.max(shelf, picture.height);
  }
  const height = y + shelf;
  if (height > LARGEST) throw new Error(`the pictures of "${sheet}" do not fit on ${LARGEST} x ${LARGEST} pixels`);
  return { width, height, places };
}
