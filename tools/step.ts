/** One part of the resource build. It runs again only when one of its inputs has changed. */
export interface Step {
  name: string;
  /** Files and folders, from the project's root. */
  inputs: readonly string[];
  /** What else the result depends on. */
  state?(): string;
  /** Quick steps are built in one process, since a process of their own would take longer to start than to build. */
  quick?: boolean;
  /** Writes files below `out`, under the paths by which the client loads them. */
  build(out: string): Promise<void>;
}
