import { land, picture, progressBar, screen, sliced, text } from '../../../resources/kit';

export default screen('LoadingView', {
  components: { LoadingView: { question: { $prefab: 'widget/AlertDialogView' } } },
  children: [
    land('texture/journey'),
    picture('texture/title', { name: 'loadingtitle', y: 650, scale: 0.96 }),
    sliced('dark', {
      name: 'loading',
      width: 880,
      height: 190,
      y: -620,
      children: [
        text('TID_LOADING', { kind: 'number', y: 38 }),
        progressBar({ name: 'p', width: 780, height: 48, y: -36, progress: 0, tone: 'gold' }),
      ],
    }),
  ],
});
