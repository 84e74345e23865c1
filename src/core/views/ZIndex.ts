/** Draw orders, higher in front: of the screens within "Canvas", and of the two layers of the scene. */
export const ZIndex = {
  Default: 0,
  Canvas: 100,
  Preload: 101,
  Normal: 1001,
  /** Full pages; the home screen's frame stays above them. */
  Top: 1002,
  HomeView: 2000,
  MainTask: 2001,
  /** Every screen opened without a layer: all popups. */
  Secondary: 2002,
  GuidezIndex: 2003,
  StoryzIndex: 2004,
} as const;
