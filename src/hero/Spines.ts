/** A skeleton under "spines/". */
export interface SpineRow {
  /**
   * Also the key of its row in `Spines`, written out in full: "windmill3", not "windmill*5".
   */
  name: string;
  /** Its place in the list, from 1; figures carry it as their tag. */
  spineId: number;
  /**
   * Comes from `scales`, by the name alone.
   */
  scale: number;
  /** Looped from the start. */
  ani?: string;
}

/** "name*5" stands for name1 to name5. */
const names = `
  yaojiangji anniu men women guanka tiejiangpu dijingxiaotou yemanren chandijiqiren youlechang xiaoyouxi1 xiaochou
  shizhuang chuizi gaoshi feixu shengji xiaohuo dahuo cbyuanjing tjpyuanjing sdyuanjing zbyuanjing gkyuanjing yuanjing6
  qingnianqiangdao zhongnianqiangdao wakuangjiqiren katongchengbao yanhua zhandouguochang chengbao1 chengbao3 chengbao6
  chengbao8 chengbao10 pijiuchengbao*5 katongchengbao1 katongchengbao3 katongchengbao6 katongchengbao8 katongchengbao10
  heal power time bilanyoulong buluoqiuzhang buluozhanshi dijingcike dijinggongchengshi kexueguairen long senlinyoulong
  shixuebianfu zhengpengxingxing stun shangdian shenmishangren chengbaoneibu zhuabuhaoyou wajinkuangshinei
  zhangyuchengbao*5 zhengqipengkechengbao*5 huapenchengbao*5 matongchengbao*5 status_shielded status_stunned guanjia
  feijinbi status_blind loading dangaochengbao*5 shiwuchengbao*5 tiangou yingwu shehuiji dujiaoshou feitong kun laohu
  tuboshu chahuchengbao*5 zhu shamochengbao*5 zhongshichengbao*5 sangshi feichuan youling tianmao chanchu windmill*5
  haidaocheng*5 JapaneseCheng*5 jimuchengbao*5 IndianWarrior deer robot refrigerator`
  .trim()
  .split(/\s+/)
  .flatMap((name) => {
    // Without a star there is no second part, so `count` is undefined and the name stands as it
    // is.
    const [family = '', count] = name.split('*');
    // Each numbered name takes a place of its own: "windmill*5" uses up five ids in a row. A name
    // put in anywhere but at the end, or a changed count, therefore shifts the `spineId` of all
    // that follow.
    return count ? Array.from({ length: Number(count) }, (_, i) => `${family}${i + 1}`) : family;
  });

/** How large a skeleton is shown; 1 for all others. */
const scales: Record<string, readonly string[]> = {
  0.4: ['men', 'women', 'heal', 'power', 'time'],
  0.22: [
    ...['tiangou', 'yingwu', 'shehuiji', 'dujiaoshou', 'feitong', 'kun', 'laohu', 'tuboshu', 'zhu', 'sangshi'],
    ...['feichuan', 'youling', 'tianmao', 'chanchu', 'IndianWarrior', 'deer', 'robot', 'refrigerator'],
  ],
  0.71: ['chengbaoneibu', 'wajinkuangshinei'],
  6: ['yanhua'],
};

/**
 * The keys of `scales` are strings, so the one found is turned back into a number: "men" finds
 * "0.4" and gives 0.4, while "stun" is in no list and gives 1. The lists are compared with
 * expanded names, so an entry with a star would match nothing.
 */
const scaleOf = (name: string) => Number(Object.entries(scales).find(([, scaled]) => scaled.includes(name))?.[0] ?? 1);

/** Every skeleton of the game by name. */
export const Spines: Readonly<Record<string, SpineRow>> = Object.fromEntries(
  names.map((name, i) => [name, { name, spineId: i + 1, scale: scaleOf(name) }]),
);
