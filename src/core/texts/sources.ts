import { get } from './LocalizeService';

/** Where an item comes from; empty for what nobody can get. Each way is the text "TID_GET_WAY_" with its number. */
export const sourcesOf = (way: readonly number[] | null | undefined) =>
  way?.length ? get('TID_GET_WAY') + way.map((source) => get(`TID_GET_WAY_${source}`)).join(',') : '';
