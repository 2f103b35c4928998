// Messages about the field around the own character: what appears, moves, dies and disappears, buffs, and fights
// between players.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "protocol/Forward.h"

class Clickable;
class Image;
class NPC;
class NPCInfo;
class PC;
enum class CharacterType : int32_t;

class WorldPackets {
public:
    // --- The own character enters a map (MyAppear.cpp)
    void ReceiveMyAppear(const SP_MyAppear& packet);
    // The first part of that: empties the field and puts the character on this tile. worldTeam: the side on which he
    // fights in a battle of servers; 0: none.
    void MyAppear_New(int x, int y, int worldTeam);
    void ShowMyGuardians(PC& own); // the guardian that he has called stands beside him
    bool _bFirstAccess = true;     // the character hasn't entered a map since the sign-in
    // --- What the player is told then (Greeting.cpp)
    void Greet();
    void GoGalaxyStoreEvent(); // opens the web page of an event

    // --- Players, NPCs, items and guardians come into view (Appear.cpp)
    void ReceiveAppear(const SP_Appear& packet);
    void ReceiveSelfDefenceAppear(const SP_Self_Defence_Appear& packet);
    void ReceiveNPCAppear(const SP_NPCAppear& packet);
    void CreateNPC(const SP_NPCAppear& packet); // makes an NPC that isn't there yet, or that is fading away
    // Sets up an NPC in three steps: its body, its name plate, and its marks for quests and owner. Also used when an
    // NPC turns into another one.
    void NPCInfoSet(const Ref<NPC>& npc, const std::shared_ptr<NPCInfo>& npcInfo);
    void NPCInfoSet_Second(const Ref<NPC>& npc);
    void NPCSetAfter(const Ref<NPC>& npc);
    void ReceiveFieldItemAppear(const SP_FieldItem_Appear& packet);
    void ReceiveFieldItemCreate(const SP_FieldItem_Create& packet);
    // droppedFrom: the tile of the character that has dropped the item; it flies from there.
    void CreateFieldItem(uint32_t unique, uint32_t ownerUnique, int x, int y, int index,
                         const Int3* droppedFrom = nullptr);

    // --- Characters and items go out of view (Disappear.cpp)
    void ReceiveDisappear(const SP_DisAppear& packet);
    // detail: a Departure, packed as AppearDetail says. Byforced: frees the tiles also of the dead and of the player.
    void ApplyDisappear(uint32_t unique, int detail, bool Byforced);
    void ReceiveFieldItemDisappear(const SP_FieldItem_DisAppear& packet);

    // --- Walking, dashing and riding (Move.cpp)
    void ReceiveMove(const SP_Move& packet);
    void ReceiveNPCMove(const SP_NPCMove& packet);
    void ReceiveMyRide(const SP_MyRide& packet);
    void ReceiveRide(const SP_Ride& packet);
    static constexpr int ChosenLook = 0; // as horseSkinIndex: the look that the player has chosen for his own mount
    // order: a RideOrder; ridedHorseIndex: the tablet that has called the mount; horseSkinIndex: the one whose mount is
    // seen; horseFlag: it carries the clan's flag.
    void ApplyRide(uint32_t unique, int order, int ridedHorseIndex, int horseSkinIndex, bool horseFlag);

    // --- Buffs start and end (Buff.cpp)
    void ReceiveBuffAppear(const SP_BUFF_APPEAR& packet);
    void ReceiveBuffOff(const SP_BUFF_OFF& packet);
    void ApplyBuffOff(int sid, uint32_t target); // sid: the buff's number in the table; target: a field id
    void ReceiveNpcBuff(const SP_Npc_Buff& packet);

    // --- Awakenings (Awakened.cpp)
    void ReceiveAwakeTrans(const SP_Awake_Trans& packet);
    void ReceiveAwakeTimeUpdate(const SP_AwakeTimeUpdate& packet);
    void ReceiveAwakeAppear(const SP_AWAKE_APPEAR& packet);

    // --- Deaths, restoring and revival (Death.cpp)
    void ReceiveDie(const SP_Die& packet);
    void ReceiveRestoreInfo(const SP_RestoreInfo& packet);
    void ReceiveRestore(const SP_Restore& packet);
    float fDieTime = 0; // real time of the own character's last death

    // --- Fights between players, and the book about them (PlayerKilling.cpp)
    void ReceivePcKill(const SP_PcKill& packet);
    void ReceiveDeadInfos(const SP_DeadInfos& packet);
    void ReceivePKCoolAppear(const SP_PKCool_Appear& packet);
    void ReceivePKPoint(const SP_PK_POINT& packet);
    void ReceiveTendency(const SP_Tendency& packet);
    void ReceiveKillingBookList(const SP_KillingBook_List& packet);
    void ReceiveKillingBookMsg(const SP_KillingBook_Msg& packet);
    void ReceiveRevenge(const SP_Revenge& packet);

    // --- Wanted players (Villains.cpp)
    void ReceiveVillainDebuff(const SP_VILLAIN_DEBUFF_INFO& packet);
    void ReceiveVillainPointChange(const SP_VILLAIN_POINT_CHANGE& packet);
    void ReceiveWorldHaksalList(const SP_WORLD_HAKSALLIST& packet);
    void ReceiveMapHaksalList(const SP_MAP_HAKSALLIST& packet);
    void ReceiveKwangsalWarp(const SP_MAP_KWANGSAL_WARP& packet);
    void ReceiveVillainList(const SP_VILLAIN_RANK_LIST& packet);
    void ReceiveVillainWarp(const SP_VILLAIN_WARP& packet);
    void ReceiveVillainAppear(const SP_VILLAIN_APPEAR& packet);

    // --- Other changes in the field (FieldState.cpp)
    void ReceiveTempBlock(const SP_TempBlock& packet);
    void ReceiveFieldOwner(const SP_Field_Owner& packet);
    void ReceiveSchedule(const SP_Schedule& packet);
    void ReceiveDailyNpcClick(const SP_DAILY_NPC_CLICK& packet);
    void ReceiveNPCChange(const SP_NPC_CHANGE& packet);
    void ReceiveRecovery(const SP_FUNCTIONAL_NPC& packet);
    void ReceiveRecoveryCount(const SP_FUNCTIONAL_COUNT& packet);
    void ReceiveFieldItemPickup(const SP_FieldItem_Pickup& packet);

    // --- Offline play (OfflinePlay.cpp)
    void ReceiveAutoClient(const SP_Auto_Client& packet);
    void ReceiveAutoInfo(const SP_Auto_Info& packet);
    // The monster that strikes the character when the player comes back, and that it strikes back; null if none does.
    static Ref<Clickable> AttackClickable();

    // --- Checks of the character that a message is about (Shared.cpp)
    // False if there is no such character in the field (or none of these two kinds), which is logged.
    bool CheckFieldUnique(uint32_t unique);
    bool CheckFieldUnique(uint32_t unique, CharacterType type, CharacterType type2);
    bool CheckMyUnique(uint32_t unique); // whether it is the own character

    // For developers: colours the mark that tells whether the own character can attack or take an object.
    void MarkOwner(const Ref<Image>& mark, uint32_t owner);
};
