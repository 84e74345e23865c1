/** One part of the resource build. It runs again only when one of its inputs has changed. */
export interface Step {
  name: string;
  /** Files and folders, from the project's root. */
  inputs: readonly string[];
  /** What else the result depends on. */
  state?(): string;
  /** One process builds all of these: alone, each would take longer to start than to build. */
  quick?: boolean;
  /** Writes below `out`, the folder that the client loads from, under the paths that it asks for. */
  build(out: string): Promise<void>;
}
