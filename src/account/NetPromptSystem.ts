import { service } from '../core/service';
import { ViewMan } from '../core/views/ViewMan';

/** Shows the busy sign for as long as one of several commands is under way. */
export class NetPromptSystem {
  static readonly share = service(() => new NetPromptSystem());

  private mCommands: string[] = [];

  openNetBusy(name: string) {
    this.mCommands.push(name);
    ViewMan.share().openNetBusy();
  }
  closeNetBusy(name: string) {
    const index = this.mCommands.indexOf(name);
    if (index >= 0) this.mCommands.splice(index, 1);
    if (!this.mCommands.length) this.closeAll();
  }
  closeAll() {
    this.mCommands = [];
    ViewMan.share().closeNetBusy();
  }
}
