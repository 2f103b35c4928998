// Other changes in the field: blocked tiles, owners of objects, picked up items, and NPCs that transform or sell
// something.
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/world/Shared.h"
#include "handlers/world/WorldPackets.h"
#include "protocol/Dungeons.h"
#include "protocol/Items.h"
#include "protocol/KnownNumbers.h"
#include "protocol/PackedValues.h"
#include "protocol/Quests.h"
#include "protocol/World.h"
#include "protocol/enums/Clans.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/PlayUIManager.h"
#include "world/FieldItem.h"
#include "world/FirstShape.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/DevMarks.h"
#include "world/control/PlayerControl.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/NPCManage.h"

namespace {
// Only NPCs and field items carry such an image. Any other kind of object yields null, which
// ReceiveFieldOwner hands on to MarkOwner as it is.
Ref<Image> OwnerMarkOf(const Ref<Clickable>& object) {
    if (const Ref<NPC> npc = object.As<NPC>()) return npc->ownerDebugImage;
    if (const Ref<FieldItem> item = object.As<FieldItem>()) return item->ownerDebugImage;
    return nullptr;
}
} // namespace

// --- Tiles and owners

void WorldPackets::ReceiveTempBlock(const SP_TempBlock& packet) {
    OccupiedManage& occupied = Game()._FieldObjectManage->_OccupiedManage;
    const Int3 tile = PackedValues::TileOf(packet._poition);
    // A tile that is already taken keeps its entry, whoever holds it: the message is logged and
    // dropped.
    if (occupied._OccupiedTile.contains(tile))
        return Log::Error("Manual occupied adding failed(1)  :  {} {}", tile.X, tile.Y);
    // TakeStep in Move.cpp enters and removes blocks under the unique of the mover. This block
    // stands for no character, so it goes in under 0.
    constexpr uint32_t Nobody = 0;
    constexpr int NoFurther = 0; // only the tile itself
    occupied.AddOccupiedBlocks(Nobody, tile, 0, NoFurther);
}

// Writes the new owner into the live object first, then makes the own character let go of it if it
// has become somebody else's, and last renews the owner's mark. An object that isn't in the field
// is logged and nothing changes.
void WorldPackets::ReceiveFieldOwner(const SP_Field_Owner& packet) {
    const uint32_t unique = packet.uNPCUnique, owner = packet.uOwnerUnique;
    const Ref<Clickable> object = Game()._FieldObjectManage->liveFieldDic.Get(unique);
    if (!object) return Log::Error("SetFieldOwner - Not found field unique :{}", unique);
    CheckFieldUnique(unique, CharacterType::NPC, CharacterType::FIELDITEM); // only logs what can't have an owner
    object->ownerUnique = owner;
    PlayerControl& control = *Game().playerControl;
    // All three must hold before he stops: he is after this very object, the new owner isn't he,
    // and isTargetMine doesn't count it as his either. A change of owner elsewhere leaves his
    // actions alone.
    if (control.GetClickedTarget() == object && !CheckMyUnique(owner) && !control.isTargetMine(object))
        control.ClearAllAction();
    MarkOwner(OwnerMarkOf(object), owner);
}

static void ReceiveMapDebug(const SP_DebugMapInfo& packet) {
    // The count comes from the packet, so it is held between 0 and the length of the array. With
    // room for 100 entries, a count of 120 draws 100 and a count of -5 draws none.
    DevMarks::Get().DrawMapDebug(
        std::span(packet.tileInfo.begin(), static_cast<size_t>(std::clamp(packet.iCnt, 0, packet.tileInfo.Count()))));
}

// --- NPCs: when they appear, what they turn into, and what they sell

void WorldPackets::ReceiveSchedule(const SP_Schedule& packet) {
    const GameMain& game = Game();
    // Without a main quest, or before the first quest with notices, the message is dropped without
    // a log entry.
    if (!game.mainQuest || game.mainQuest->iQuestIndex < KnownQuest::FirstWithNotices) return;
    if (!game.PlayUIManager_) return;
    // An npcID of 0 means no NPC and skips the lookup. It then takes the same way as an ID without
    // a row: the level notice, and that only on the older screen.
    if (const _TextData_NPCInfo_New* row =
            packet.npcID != 0 ? TextDataHolder::GetTextData_NPCInfo().Find(packet.npcID) : nullptr)
        game.PlayUIManager_->NPCScheduleProcess_Start(row->GetNPCName(), packet.dwScheduleTS);
    else if (game.isOlderScreen) // the message after a new level opens windows of the older screen
        game.PlayUIManager_->LevelScheduleProcess_Start();
}

void WorldPackets::ReceiveDailyNpcClick(const SP_DAILY_NPC_CLICK& packet) {
    TellIfRefused(packet.i32Result);
}

void WorldPackets::ReceiveNPCChange(const SP_NPC_CHANGE& packet) {
    // Both the info and the NPC are looked up before anything changes, so a message that fails
    // leaves the NPC in its present shape.
    const std::shared_ptr<NPCInfo> info = Game().npcManage->GetNpcInfo(packet._NpcIndex);
    if (!info) return Log::Error("ChangeNpc Error - npcInfo is null / index : {}", packet._NpcIndex);
    const Ref<NPC> npc = FindCharacter(packet.dwFieldUnique).As<NPC>();
    if (!npc)
        return Log::Error("ChangeNpc Error - liveFieldDic is Not Contain Unique / unique : {}", packet.dwFieldUnique);
    // Has to come before NPCInfoSet: once the new info is in the NPC, there is no former shape
    // left to keep.
    FirstShape::Keep(*npc);
    NPCInfoSet(npc, info);
    npc->SetModel();
    NPCInfoSet_Second(npc);
    NPCSetAfter(npc);
    npc->AppearEff();
    // Its ring, name and life were those of the former shape.
    const Ref<PlayerControl>& control = Game().playerControl;
    // Only the target that the player has clicked gets its outline again, and a dead one stays
    // without.
    if (control && control->GetClickedTarget() == npc && npc->deadOrAlive != DeadOrAlive::DEAD) npc->ShowOutLine();
}

void WorldPackets::ReceiveRecovery(const SP_FUNCTIONAL_NPC& packet) {
    const uint32_t group = packet._uiGroupNum;
    // The count is stored before the result is looked at, so a refused purchase also brings the
    // number up to date.
    if (Game().functionCnts.Has(group))
        Game().functionCnts[static_cast<int>(group)] = packet._uiRecoveryCnt;
    else
        Log::Error("SM_FUNCTIONAL_NPC : {}", group);
    // A refusal returns here, before CloseUI, and leaves the window open.
    if (packet._uiResult != 0) return TellRefusal(static_cast<int>(packet._uiResult), "UI.RECOVERY.BUY.ERROR");
    UIManager::instance->CloseUI(enum_UICon::UICon_Recovery);
    // The index of the NPC is the last part of the text key: index 3 looks for
    // UI.RECOVERY.BUY.SUCCESS.3.
    ToastWords(fmt::format("UI.RECOVERY.BUY.SUCCESS.{}", uint32_t{packet._uiNpcIndex}), true);
}

void WorldPackets::ReceiveRecoveryCount(const SP_FUNCTIONAL_COUNT& packet) {
    auto& functionCnts = Game().functionCnts;
    // Renews all groups at once, where ReceiveRecovery changes a single one. The position in the
    // packet is the group number.
    for (int i = 0; i < functionCnts.Count(); ++i) functionCnts[i] = packet._uiRecoveryCnt[i];
    Log::Info("횟수 받음 : {}", fmt::join(functionCnts.begin(), functionCnts.end(), " "));
}

// --- Items of the field

void WorldPackets::ReceiveFieldItemPickup(const SP_FieldItem_Pickup& packet) {
    GameMain& game = Game();
    if (packet.iResult != 0) {
        TellRefusal(packet.iResult);
    } else {
        Log::Info("SM_FIELD_ITEM_PICKUP : suc({})", packet.uFieldUnique);
        const Ref<PC> own = OwnCharacter();
        const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(packet.iItemIndex);
        // The sound needs the item's row and the own character, from whose position it is played.
        // TellIfRare below is called without either.
        if (row && own)
            game.SoundEffect("Sound_Looting_Item", own->Object().Position(), LoudAs::AllElse, SoundFrom::Window);
        game.networkMain->TellIfRare(enum_SystemMsgType::ItemGet, packet.iItemIndex);
    }
    // The player may have told him to do something else since he has bent down.
    const Ref<Clickable> target = game.playerControl->GetClickedTarget();
    // Reached after success and refusal alike, so an item that he couldn't pick up doesn't stay
    // his target. A monster or a person clicked in the meantime does stay.
    if (target && target->myType == CharacterType::FIELDITEM) game.playerControl->ClearAllAction();
}

// Nothing in this file calls the handlers. They are handed on as arguments of this static object,
// so a new handler has to be added to the list.
static const Receives<ReceiveMapDebug, &WorldPackets::ReceiveTempBlock, &WorldPackets::ReceiveFieldOwner,
                      &WorldPackets::ReceiveFieldItemPickup, &WorldPackets::ReceiveSchedule,
                      &WorldPackets::ReceiveDailyNpcClick, &WorldPackets::ReceiveNPCChange,
                      &WorldPackets::ReceiveRecovery, &WorldPackets::ReceiveRecoveryCount>
    fieldStateMessages;
