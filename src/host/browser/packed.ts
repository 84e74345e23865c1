/**
 * Files that travel together, since a phone on a slow line waits longer for each request than for what it brings. A pack
 * is fetched when the first of its files is asked for.
 */
export const PACKED = {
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
    'spines/denglu.json',
    'spines/denglu.atlas',
    'spines/denglu.png',
    'splashs/morpa.png',
    'font/n1.json',
    'font/n1.png',
    'font/n4.json',
    'font/n4.png',
  ],
} as const;
