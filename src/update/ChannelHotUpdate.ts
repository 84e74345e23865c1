import { settings } from './settings';

export interface UpdateChannel {
  channelId: number | 'apptest';
  channelName: string | number;
  /** The folder with the channel's manifests and files. */
  remoteUrl: string;
  /** 0: the channel's files differ from those of others, so all downloads are deleted when the folder changes. */
  noVariety: 0 | 1;
}

type Row = readonly [id: UpdateChannel['channelId'], name: string | number, folder?: string];

const ROWS: readonly Row[] = [
  [1013, '苹果', 'ios/test/morpa'],
  [1019, '九游'],
  [1027, 360],
  [1028, '百度'],
  [1029, '小米'],
  [1030, 'OPPO'],
  [1031, '应用宝'],
  [1050, '华为'],
  [1051, '魅族'],
  [1052, '联想'],
  [1053, 'VIVO'],
  [1054, '金立'],
  [1058, '好游快爆/TAPTAP'],
  [1065, '酷派'],
  [1074, 4399],
  [1114, '三星'],
  [1120, '努比亚'],
  [1329, 'B站'],
  ['apptest', '安卓测试'],
];

export const updateFolder = (path: string) => `${settings.updateAddress}/app/${path}`;

/** Where the native app of each channel finds its updates, by the channel's id. */
export const ChannelHotUpdate = new Map<string, UpdateChannel>(
  ROWS.map(([channelId, channelName, folder = `android/test/${channelId}`]) => [
    String(channelId),
    { channelId, channelName, remoteUrl: updateFolder(folder), noVariety: 1 },
  ]),
);
