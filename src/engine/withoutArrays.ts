import { type Geometry, GlContextSystem, GlGeometrySystem, type GlProgram, WebGLRenderer } from 'pixi.js';

class Context extends GlContextSystem {
  protected override getExtensions() {
    super.getExtensions();
    const nothing = { createVertexArrayOES: () => ({}), bindVertexArrayOES() {}, deleteVertexArrayOES() {} };
    Object.assign(this.extensions, { vertexArrayObject: nothing });
  }
}

class Shapes extends GlGeometrySystem {
  private bound: number[] = [];

  override bind(shape: Geometry, program: GlProgram) {
    super.bind(shape, program);
    for (const place of this.bound) this.gl.disableVertexAttribArray(place);
    this.activateVao(shape, program);
    this.bound = Object.values(program._attributeData).map(({ location = 0 }) => location);
  }
}

/**
 * The renderer keeps the buffers of each shape bound by a "vertex array object". Some phones with WebGL 1 have none, or
 * faulty ones, so this one binds the buffers before each drawing.
 */
export class RendererWithoutArrays extends WebGLRenderer {
  constructor() {
    super();
    const own: Record<string, unknown> = { context: Context, geometry: Shapes };
    const { config } = this;
    config.systems = config.systems.map((system) => ({
      ...system,
      value: own[system.name] ?? system.value,
    })) as typeof config.systems;
  }
}
