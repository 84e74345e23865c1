import { skinPictures } from '../../figures/wear';

/** What the men among the heroes wear, for the figure to put on. */
export default skinPictures(1);
