import { ViewMan, type ViewName } from '../core/views/ViewMan';

// Screens that are known by their names alone: those that fights are given, and those that players choose.

export const pushNamed = (name: string, data?: object, layer?: number) =>
  ViewMan.share().pushView(name as 'FightView', data as undefined, undefined, layer);

export const translateNamed = (name: string, data?: object) =>
  ViewMan.share().translateView(name as ViewName, data as never);
