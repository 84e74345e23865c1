/*
 * Puts the picture of one team member into a slot, by kind: an item through showItem, a friend
 * with his avatar, a pet with its portrait and a frame for its quality. Friends and pets are
 * looked up first.
 */
import { iconByQuality } from '../core/tables/DataCenter';
import { type ItemSlot, showItem } from '../core/widgets/showItem';
import { awaitPicture, loadSpriteFrameAtlas, loadURLAvatar } from '../core/zorv';
import { FriendSystem } from '../friends/FriendSystem';
import type { DispatchSlot } from '../net/operations/adventure';
import { qualityByPet } from '../pets/PetBase';
import { PetMan } from '../pets/PetMan';
import { Companion } from './AdventureTask';

/** Shows a member of the team in a slot; false when the player no longer has this pet or friend. */
export function showCompanion(slot: Pick<ItemSlot, 'quality' | 'icon'>, { tp, id }: Pick<DispatchSlot, 'tp' | 'id'>) {
  if (tp === Companion.Item) {
    showItem(slot, { id: Number(id) });
    // An item is not looked up among the player's belongings, so this branch never answers false.
    return true;
  }
  if (tp === Companion.Friend) {
    const friend = FriendSystem.share().infoByFriendId(id);
    if (friend) loadURLAvatar(slot.icon, friend.hul, slot.icon.width, slot.icon.height, id);
    return !!friend;
  }
  const pet = PetMan.share().dataByPetId(Number(id));
  if (!pet) return false;
  loadSpriteFrameAtlas('texture/Pet', String(id), awaitPicture(slot.icon));
  loadSpriteFrameAtlas('texture/texture2', iconByQuality(qualityByPet(pet)), awaitPicture(slot.quality));
  return true;
}
