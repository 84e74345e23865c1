/** Numbers and signs as pictures. */
export declare class BitmapFont {
  readonly lineHeight: number;
}
