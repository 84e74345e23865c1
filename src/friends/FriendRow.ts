import { get } from '../core/texts/LocalizeService';
import { awaitPicture, loadSpriteFrameAtlas, loadURLAvatar } from '../core/zorv';
import { Component, type Label, type Node } from '../engine';
import type { FriendRecord } from '../net/operations/friends';
import { FriendChats } from './FriendChats';
import { showPerson } from './showPerson';

/** What the button of a row does, with its picture. */
export const Deed = { invite: '34', done: '1916', give: '1917', take: '1918' } as const;

/** A waiting present is taken before the player gives his own. */
export function deedFor({ gv, bgv }: Pick<FriendRecord, 'gv' | 'bgv'>) {
  if (bgv === 1) return Deed.take;
  return gv ? Deed.done : Deed.give;
}

/** A friend in the list, or the way to invite one. */
export class FriendRow extends Component {
  head!: Node;
  name!: Label;
  lv!: Label;
  /** He has written something. */
  chat!: Node;
  deed!: Node;
  hint!: Label;

  /** In the results of a search no presents are given or taken. */
  showFriend(friend: FriendRecord, isFound: boolean) {
    showPerson(this, friend);
    this.chat.active = FriendChats.share().hasUnread(friend.fuid);
    this.showDeed(isFound ? Deed.done : deedFor(friend));
    if (isFound) this.hint.text = '';
  }

  showInvitation() {
    this.name.text = get('TID_INVIT_FRIEND');
    this.lv.text = '';
    this.chat.active = false;
    loadURLAvatar(this.head, '', this.head.width, this.head.height);
    this.showDeed(Deed.invite);
  }

  private showDeed(deed: (typeof Deed)[keyof typeof Deed]) {
    loadSpriteFrameAtlas('texture/texture2', deed, awaitPicture(this.deed));
    this.hint.text = get(`TID_FRIEND_DEED_${deed}`);
  }
}
