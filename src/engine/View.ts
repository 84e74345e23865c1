import { Texture, ViewContainer } from 'pixi.js';

/** The part of a picture that is drawn: the atlas may have cut its empty edges away. */
export const drawnPart = ({ trim, orig }: Texture) => trim ?? { x: 0, y: 0, width: orig.width, height: orig.height };

/**
 * What the renderer knows of a node: its place, its children and, behind them, at most one picture of its own. As one
 * more child the picture would be a second thing to move whenever the node moves.
 */
export class View extends ViewContainer {
  // The renderer reads these of everything that it draws as a picture. `View.test.ts` fails when a new version does
  // not.
  override renderPipeId = '';
  readonly batched = true;
  _texture = Texture.EMPTY;
  readonly visualBounds = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

  constructor() {
    super({});
    this.allowChildren = true;
  }

  /** Draws a picture in a box whose upper left corner is at (x, y). */
  show(texture: Texture, x: number, y: number, width: number, height: number) {
    const { orig } = texture;
    const drawn = drawnPart(texture);
    const [scaleX, scaleY] = [width / orig.width, height / orig.height];
    const bounds = this.visualBounds;
    bounds.minX = x + drawn.x * scaleX;
    bounds.minY = y + drawn.y * scaleY;
    bounds.maxX = bounds.minX + drawn.width * scaleX;
    bounds.maxY = bounds.minY + drawn.height * scaleY;
    this._texture = texture;
    this.drawAs('sprite');
    this.onViewUpdate();
  }

  hide() {
    this.drawAs('');
  }

  private drawAs(pipe: string) {
    if (pipe === this.renderPipeId) return;
    this.renderPipeId = pipe;
    if (this.parentRenderGroup) this.parentRenderGroup.structureDidChange = true;
  }

  protected updateBounds() {
    const { minX, minY, maxX, maxY } = this.visualBounds;
    this._bounds.set(minX, minY, maxX, maxY);
  }
}
