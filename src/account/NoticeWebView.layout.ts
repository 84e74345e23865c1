import { screen } from '../../resources/kit';

export default screen('NoticeWebView');
