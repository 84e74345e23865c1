import type { ItemAmount } from '../core/tables/ItemAmount';
import type { GameEvent } from '../core/views/game';
import type { ActivityRecord } from './operations/events';
import type {
  ChatContent,
  GameHelpRequest,
  HeroRecord,
  MailRecord,
  MarqueeRecord,
  PetRecord,
  PieceRequest,
  PlayerCard,
  TaskProgress,
} from './records';

type Hears = { responseEvent(event: GameEvent): void };

/** The player's own figure. */
export interface HeroReceiver extends Hears {
  propertyByName(name: 'castle_level'): unknown;
  setProperty(name: 'castle_level' | 'castle_component', value: unknown): void;
}

/** What each feature takes from the game server's replies and pushes. */
export interface Receivers {
  /** Null while there is no hero. */
  Charactar: HeroReceiver | null;
  PageMan: Hears;
  AdventureSystem: { lvUpupdate(): void };
  AssistSystem: { lvUpupdate(): void };
  PetMan: {
    setTravelPetID(ids: HeroRecord['tpid']): void;
    setDiglPetID(ids: HeroRecord['ppid']): void;
    syncPets(pets: readonly PetRecord[]): void;
  };
  MessageSystem: Hears & { addMessage(mail: MailRecord): void };
  MarqueeSystem: { addMarquee(announcement: MarqueeRecord): void };
  Chat: { channelByWorld(): { push(line: ChatContent): void } };
  FriendSystem: {
    chattingWith(): number | null | undefined;
    pushChatContent(line: { flag: 0 | 1; sid: number; time: number; cn: string }): void;
    addAskFriend(...player: PlayerFields): void;
    addFriend(...player: PlayerFields): void;
    removeFriendById(fuid: number): void;
    removeFriendChatInfo(fuid: number): void;
    receiveVitByFriend(fuid: number): void;
    receiveGameHelpByFriend(request: GameHelpRequest): void;
    receivePiecesByFriend(request: PieceRequest): void;
    clearFriendGiftVit(): void;
    clearFriendGiftPieces(): void;
    clearFriendGameHelp(): void;
  };
  SlavesSystem: { dropBySlaves(pos: number, items: ItemAmount[], state: number): void; clearSlaves(): void };
  Achievement: { addNews(progress: TaskProgress): void };
  MainTaskSystem: { updataMaintask(progress: TaskProgress): void };
  NewServerSystem: { updateTaskData(progress: TaskProgress): void; dayUpdate(): void };
  StoreSystem: { dataUpDate(catalogue: number): void; clearCount(): void };
  ActivitySystem: { updateAct(update: Pick<ActivityRecord, 'id' | 'con'>): void };
}

type PlayerFields = [
  fuid: number,
  hd: PlayerCard['hd'],
  na: PlayerCard['na'],
  lv: PlayerCard['lv'],
  vip: PlayerCard['vip'],
  hul: PlayerCard['hul'],
  ca: PlayerCard['ca'],
];

/** Features enter their services when they join: `receivers.PetMan = () => PetMan.share()`. */
export const receivers: { [Name in keyof Receivers]?: () => Receivers[Name] } = {};
