import type { Component } from '../../engine';
import { AudioSystem } from '../device/AudioSystem';
import { ViewMan } from './ViewMan';

/** Closes the screen that the component stands on, with its sound. */
export function closeView({ node }: Component) {
  if (ViewMan.share().popView(node)) AudioSystem.share().play('close_view');
}
