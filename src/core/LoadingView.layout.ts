import { picture, progressBar, screen, text } from '../../resources/kit';

export default screen('LoadingView', {
  components: { LoadingView: { question: { $prefab: 'widget/AlertDialogView' } } },
  children: [
    picture('texture/welcome', { name: 'bg', width: 1080, height: 1920 }),
    {
      name: 'loading',
      y: -640,
      children: [
        text('TID_LOADING', { kind: 'number', y: 70 }),
        progressBar({ name: 'p', width: 760, height: 48, progress: 0, tone: 'gold' }),
      ],
    },
  ],
});
