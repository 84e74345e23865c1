import type { Skeleton } from '../skeleton';
import { Align } from './Align';
import { Animation } from './Animation';
import { BlockInput } from './BlockInput';
import { Button } from './Button';
import { EditBox } from './EditBox';
import { Label } from './Label';
import { Layout } from './Layout';
import { Lifted } from './Lifted';
import { Mask } from './Mask';
import { PageView } from './PageView';
import { Particles } from './Particles';
import { ProgressBar } from './ProgressBar';
import { RichText } from './RichText';
import { ScrollView } from './ScrollView';
import { Slider } from './Slider';
import { Sprite } from './Sprite';
import { Toggle } from './Toggle';
import { ToggleGroup } from './ToggleGroup';

export type { Clip, Play, Track } from './Animation';
export type { Handler } from './handler';
export { asWritten } from './RichText';
export {
  Align,
  Animation,
  BlockInput,
  Button,
  EditBox,
  Label,
  Layout,
  Lifted,
  Mask,
  PageView,
  Particles,
  ProgressBar,
  RichText,
  ScrollView,
  Slider,
  Sprite,
  Toggle,
  ToggleGroup,
};

/** All widgets by the names that layouts use. */
export const widgets = {
  Align,
  Animation,
  BlockInput,
  Button,
  EditBox,
  Label,
  Layout,
  Lifted,
  Mask,
  PageView,
  Particles,
  ProgressBar,
  RichText,
  ScrollView,
  Slider,
  Sprite,
  Toggle,
  ToggleGroup,
};

declare module '../prefab' {
  interface ComponentTypes {
    Sprite: Sprite;
    Label: Label;
    RichText: RichText;
    Button: Button;
    Toggle: Toggle;
    ToggleGroup: ToggleGroup;
    Slider: Slider;
    ProgressBar: ProgressBar;
    EditBox: EditBox;
    ScrollView: ScrollView;
    PageView: PageView;
    Mask: Mask;
    Layout: Layout;
    Lifted: Lifted;
    Align: Align;
    BlockInput: BlockInput;
    Animation: Animation;
    Particles: Particles;
    Skeleton: Skeleton;
  }
}
