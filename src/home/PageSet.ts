import type { Vec } from '../engine';

interface Standing extends Vec {
  /** The name of its skeleton's node on the page. */
  name: string;
}

/** One place of the home wheel. */
interface PageRow {
  /** The key of the name on the signposts. */
  name: string;
  resName: string;
  building: Standing;
  /** The figure in front of the building. With `actionNode` it opens a ring of buttons. */
  npc?: Standing & { actionNode?: boolean };
  sky: string;
}

/** The mine, the arena, the smithy and the shop, in their order on the wheel. */
export const PageSet: readonly PageRow[] = [
  { name: 'TID_MINE_HOLE', resName: 'HostScenePage1', building: { name: 'zhuabuhaoyou', x: 0, y: -200 }, sky: 'sky_3' },
  { name: 'TID_JJC_NAME', resName: 'HostScenePage2', building: { name: 'jingjichang', x: 0, y: 0 }, sky: 'sky_1' },
  {
    name: 'TID_EQU_VIEW_TILE',
    resName: 'HostScenePage3',
    building: { name: 'tiejiangpu', x: 0, y: -15 },
    npc: { name: 'shizhuang', x: -300, y: -90, actionNode: true },
    sky: 'sky_3',
  },
  {
    name: 'TID_LOCK_8',
    resName: 'HostScenePage4',
    building: { name: 'shangdian', x: 0, y: -40 },
    npc: { name: 'shenmishangren', x: -300, y: -90 },
    sky: 'sky_4',
  },
];
