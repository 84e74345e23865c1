import { avatar, call, resourcePill, screen, text } from '../../resources/kit';

export default screen('HomeView', {
  blocks: false,
  children: [
    {
      name: 'info',
      width: 1080,
      height: 200,
      components: { Align: { top: 0, centerX: 0, toWindow: true } },
      children: [
        avatar({ name: 'head', x: -436, y: -4, click: call('HomeView', 'openSettings') }),
        text('', { name: 'name', kind: 'number', align: 'left', x: -344, y: 28 }),
        text('', { name: 'level', kind: 'small', align: 'left', x: -344, y: -30 }),
        resourcePill('064', { name: 'gold', x: 130, y: 28 }),
        resourcePill('062', { name: 'gem', x: 400, y: 28 }),
      ],
    },
  ],
});
