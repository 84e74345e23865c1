import { CastlesNew } from './CastlesNew';
import { Stages } from './Stages';

/** A chapter of the world: its castles in order, and the roads that lead to each of them. */
interface Chapter {
  title: string;
  castles: string;
  /** Lists with a name for each stage before a castle, used in turn. */
  roads: readonly string[];
}

const chapters: readonly Chapter[] = [
  {
    title: '一·翠绿平原',
    castles: '风铃 麦香 蒲公英 蜂蜜 三叶草 云雀 苹果 磨坊 萤火 雨燕 向日葵 溪石 野兔 晨露 橡果 翠冠',
    roads: ['小径 石桥 草坡', '田埂 渡口 果园', '林荫道 水车 矮墙'],
  },
  {
    title: '二·金沙荒漠',
    castles: '驼铃 蜃楼 赤砂 仙人掌 月牙泉 蝎尾 琥珀 风蚀 鹰巢 椰枣 陶罐 古井 日晷 铜壶 流金 太阳',
    roads: ['沙丘 驿站 石林 城门', '绿洲 峡谷 断碑 吊桥', '集市 枯河 岩洞 烽火台'],
  },
  {
    title: '三·霜语雪原',
    castles: '云杉 冰凌 雪橇 北风 银狐 白桦 霜花 猛犸 极光 寒鸦 冰灯 鹿角 腊梅 长夜 水晶 霜冠',
    roads: ['雪径 冰湖 木屋 松林 垭口', '山脚 浮桥 温泉 雪坡 关隘', '渔村 冰窟 哨塔 悬崖 石阶'],
  },
  {
    title: '四·熔火之巅',
    castles: '火石 硫磺 黑曜 铁砧 赤藤 焰尾 灰烬 熔岩 龙骨 雷鸣 烈酒 红莲 炎魔 陨星 龙息 王座',
    roads: ['焦土 裂谷 枯林 索桥 矿道 闸门', '山口 热泉 断崖 骨道 锻炉 城墙', '营地 火溪 高塔 岩梯 祭坛 前庭'],
  },
];

const castleNames = chapters.flatMap(({ castles, roads }) =>
  castles.split(' ').map((name, i) => ({ name, roads: roads[i % roads.length]?.split(' ') ?? [] })),
);

/** The last stage before a castle is the castle itself; the others are places on the way there. */
const stageNames = Stages.map(({ id, cid }) => {
  const { name, roads } = castleNames[cid - 1] ?? { name: '', roads: [] };
  const ahead = (CastlesNew[cid]?.sid ?? id) - id;
  return [`TID_STAGE_NAME_${id}`, name + (ahead ? roads[roads.length - ahead] : '城堡')];
});

/** The names of all stages and chapters. */
export default {
  ...Object.fromEntries(stageNames),
  ...Object.fromEntries(chapters.map(({ title }, i) => [`TID_SCROLL_MAP_${10 + i}`, title])),
};
