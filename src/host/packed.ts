const figures = (names: string) =>
  names.split(' ').flatMap((name) => ['json', 'atlas', 'png'].map((kind) => `spines/${name}.${kind}`));

/**
 * Files that travel together, since a phone on a slow line waits longer for each request than for what it brings. A pack
 * is fetched when the first of its files is asked for.
 */
export const PACKED: Readonly<Record<string, readonly string[]>> = {
  start: [
    'data/zh.json',
    'widget/Scene.json',
    'widget/FadeView.json',
    'widget/LoginView.json',
    'widget/NoticeView.json',
    'texture/ui.json',
    'texture/ui.png',
    'texture/sky_1.png',
    'texture/journey.png',
    'texture/cloud_1.png',
    'texture/cloud_2.png',
    'texture/title.png',
    ...figures('denglu'),
    'splashs/morpa.png',
    'font/n1.json',
    'font/n1.png',
    'font/n4.json',
    'font/n4.png',
  ],
  hero: [
    'heads/1.png',
    'texture/texture2.json',
    'texture/texture2.png',
    'data/Skin.json',
    'texture/skin1.json',
    'texture/skin1.png',
    ...figures('men women'),
  ],
  role: ['widget/SelectRoleView.json', 'texture/glade.png', 'heads/4.png'],
  home: [
    'data/Item.json',
    'data/Refining.json',
    'widget/LoadingView.json',
    'widget/AlertDialogView.json',
    'widget/RewardItemView.json',
    'widget/HomeView.json',
    'widget/HostScene.json',
    'widget/HostScenePage1.json',
    'widget/HostScenePage2.json',
    'widget/HostScenePage3.json',
    'widget/HostScenePage4.json',
    'texture/sky_3.png',
    'texture/sky_4.png',
    'texture/world.png',
    'texture/texture3.json',
    'texture/texture3.png',
    'texture/pve_bg1.png',
    'texture/arena_ground.png',
    'texture/far_mine.png',
    'texture/far_arena.png',
    'texture/far_smithy.png',
    'texture/far_shop.png',
    'texture/road1.png',
    'texture/road_2.png',
    'texture/road_3.png',
    'texture/road_5.png',
    ...figures('zhuabuhaoyou jingjichang tiejiangpu shizhuang shangdian shenmishangren'),
  ],
  /** They come with the neighbours, a dozen at once. */
  pets: [
    ...figures('tuboshu IndianWarrior deer robot refrigerator tiangou laohu chanchu shehuiji zhu sangshi'),
    ...figures('youling tianmao feitong yingwu kun feichuan dujiaoshou'),
  ],
};
