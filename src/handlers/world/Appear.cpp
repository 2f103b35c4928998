// Players, NPCs, dropped items and guardians come into view.
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/AttackRules.h"
#include "game/rules/SiegeRules.h"
#include "handlers/Receives.h"
#include "handlers/world/WorldPackets.h"
#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "protocol/PackedValues.h"
#include "protocol/World.h"
#include "protocol/enums/Quests.h"
#include "protocol/enums/World.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/Interact_Button_ManageMent.h"
#include "world/FieldItem.h"
#include "world/FieldNews.h"
#include "world/FirstShape.h"
#include "world/ModelSocket.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/GOPoolManager.h"
#include "world/field/NPCManage.h"
#include "world/field/ShutGates.h"

namespace {
FieldObjectManage& Field() {
    return *Game()._FieldObjectManage;
}

// Without a main screen, or while it has no button management, the object simply gets no button;
// nothing is kept here to add one later.
void AddButton(const Ref<Clickable>& object) {
    if (Ref<BaseScreenUI> screen = MainScreen(); screen && screen->Interact_Button_ManageMent_)
        screen->Interact_Button_ManageMent_->PCEvent.AddLisner(object->unique, object);
}

// Whether another object in the field has this id. A fading NPC doesn't count: he can appear again.
bool IsTaken(uint32_t unique, int npcIndex) {
    // The lookup covers everything in the field, not just NPCs. A player or an item under the same
    // id also counts as taken, because As<NPC> then gives null and isFading stays false.
    const Ref<Clickable> present = Field().liveFieldDic.Get(unique);
    if (!present) return false;
    const Ref<NPC> npc = present.As<NPC>();
    const bool isFading = npc && npc->IsFading();
    if (isFading)
        Log::Info("Fading NPC re-appeared (not a problem) : {}", unique);
    else
        Log::Error("NPC Unique is already exist!!!! : {}, {}", npcIndex, unique);
    return !isFading;
}
// Gives the body that CreateNPC fills. Once IsTaken has let a message pass, an object found under
// the id is an NPC that is still fading, and his body is used again in place. Otherwise one comes
// from the pool and is entered in liveFieldDic at once, before it has its index, state or tiles,
// so the caller must finish the setup.
Ref<NPC> BodyOf(uint32_t unique, const Int3& tile) {
    if (const Ref<Clickable> present = Field().liveFieldDic.Get(unique)) return present.As<NPC>();
    const Ref<SceneObject> body = Field().NPCPoolManager->OutPool("Tavrin_NPC", Game().CelltoWorld(tile), {});
    const Ref<NPC> npc = body->GetComponent<NPC>();
    Field().liveFieldDic.Set(unique, npc);
    return npc;
}
} // namespace

// The tile and the detail are unpacked here just for the log line. CreatePC_New gets the packet as
// it came.
void WorldPackets::ReceiveAppear(const SP_Appear& packet) {
    const Int3 tile = PackedValues::TileOf(packet._position);
    const detailApart detail = PackedValues::ApartDetail(packet._detail);
    Log::Info("SM_APPEAR (type:{}) : {} ( {},{} , {}) direction : {}", detail.appearType, packet.dwFieldUnique,
              EnumName(detail.deadOrAlive), tile.X, tile.Y, detail.dir);
    Field().CreatePC_New(packet);
}

void WorldPackets::ReceiveSelfDefenceAppear(const SP_Self_Defence_Appear& packet) {
    // The time is sent in milliseconds, and the integer division drops the rest: 59999 gives 59
    // seconds, 999 gives 0.
    const uint32_t unique = packet._uin32FieldUnique, seconds = packet._uin32ResetSecond / 1000;
    // Null both for an unknown id and for an object that isn't a player. Only the second case gets
    // its own log line; the summary at the end is logged in both, with an empty name.
    const Ref<PC> player = Field().liveFieldDic.Get(unique).As<PC>();
    if (player) {
        // Keeps the moment when the time is over, not its length, so it has to be compared with
        // Clock::RealTime and not with the server's timestamps.
        Field().dic_SelfDefense.Set(unique, Clock::RealTime() + static_cast<float>(seconds));
        player->SetSelfDefenseICon();
    } else if (Field().liveFieldDic.Contains(unique))
        Log::Info("PC IS Null");
    Log::Info("SP_Self_Defence_Appear : NickName : {} / _uin32FieldUnique : {} / _uin32ResetSecond : {} /  "
              "remainSecond : {}",
              player ? player->GetName() : "", unique, packet._uin32ResetSecond, seconds);
}

void WorldPackets::ReceiveNPCAppear(const SP_NPCAppear& packet) {
    if (!IsTaken(packet.dwFieldUnique, packet._NpcIndex)) CreateNPC(packet);
}

// Copies what stays on the NPC for later. The same packed word also holds the state, the kind of
// arrival and the fading time, which CreateNPC uses itself.
static void TakeDetail(NPC& npc, const detailApart& detail) {
    npc.ForceDirection(detail.dir);
    npc.atkFirst = detail.atkFirst;
    npc.isOurSide = detail.ourside;
    npc.isCastleOutSide = detail.CastleOutSide;
    npc.SetWorldTeam(detail.NPCworldTeam);
}
// Players look for it among many others, so its life shows from the start, and its name always finds a place.
static bool IsSoughtInFights(const _TextData_NPCInfo_New& row) {
    return row.IsBossType() || SiegeRules::IsCaptain(row.iNPC_Index);
}
// life: in per cent
static void ShowPlate(NPC& npc, const _TextData_NPCInfo_New& row, DeadOrAlive state, int life) {
    // A dead NPC loses the whole plate, even a boss or captain, because this case is tested first.
    // The life is still written below, hidden or not.
    if (state == DeadOrAlive::DEAD)
        ShowPart(npc.GridLayoutGroup, false);
    else if (IsSoughtInFights(row))
        ShowPart(npc.HpMpContainer, true);
    npc.SetNPCHp(life, 0);
    npc.ResetHPProcess();
    npc.SetHPMP_Percent();
}
// Whether the main screen has a button for this NPC, which opens its store or the storage.
static bool IsValidNpc(const _TextData_NPCInfo_New& row) {
    const enum_NpcFuntion function{row.iNPC_Function};
    return function == enum_NpcFuntion::Potion || function == enum_NpcFuntion::Merits ||
           function == enum_NpcFuntion::Storage;
}
// Builds an NPC in a fixed order: look up its data, get a body, fill in the measures, start it
// with Init, enter its tiles, write the plate, then tell the listeners. It doesn't check for a
// duplicate id; ReceiveNPCAppear does that with IsTaken before calling.
void WorldPackets::CreateNPC(const SP_NPCAppear& packet) {
    const uint32_t unique = packet.dwFieldUnique;
    const detailApart detail = PackedValues::ApartDetail(packet._detail);
    const int index = packet._NpcIndex;
    const Int3 tile = PackedValues::TileOf(packet._position);
    const std::shared_ptr<NPCInfo> info = Game().npcManage->GetNpcInfo(index);
    const _TextData_NPCInfo_New* row = TextDataHolder::GetTextData_NPCInfo().Find(index);
    // Both the asset and the table row are required. The test comes before BodyOf, so an unknown
    // index neither takes a body from the pool nor leaves a half-made NPC in liveFieldDic.
    if (!info || !row) return Log::Error("Unknown NPC index : {}", index);
    const Ref<NPC> npc = BodyOf(unique, tile);
    FirstShape::Forget(unique);
    NPCInfoSet(npc, info);

    const DeadOrAlive state = detail.deadOrAlive;
    npc->Init({.Tile = tile,
               ._fieldUnique = unique,
               .Kind = CharacterType::NPC,
               .State = state,
               .DissolvesIn = detail.disappearTime});
    // Must be set before NPCSetAfter, which reads it to mark the owner.
    npc->ownerUnique = packet._uOwner;
    TakeDetail(*npc, detail);
    npc->SetAtkSpeed(Game().GetAdjustedAtkSpeed(packet._AttackSpeed));
    if (npc->isOurSide) Log::Info("우리편 : {} / {}", npc->GetName(), unique);

    // A closed gate blocks its tiles even while it's out of view, so they can be occupied already.
    const int arrival = SiegeRules::IsGate(index) ? Arrival::AmongOthers : 0;
    ShutGates::SeeAgain(tile);
    // Only a living NPC blocks tiles. That fits the other end: ReceiveDie frees the tiles at
    // death, and ApplyDisappear frees them without force only if the character is still alive.
    if (state == DeadOrAlive::ALIVE) Field()._OccupiedManage.AddOccupiedBlocks(unique, tile, arrival, info->TileSize);

    NPCInfoSet_Second(npc);
    ShowPlate(*npc, *row, state, static_cast<int>(packet._uHPPer));
    // The first dummy gets this effect whatever kind of arrival was sent, just as ApplyDisappear
    // lets it fade whatever kind of departure was sent.
    if (detail.appearType == Arrival::Rises || info->Index == AttackRules::FirstDummy) npc->AppearEff();
    if (IsValidNpc(*row)) AddButton(npc);
    if (index == SiegeRules::SignBoard) {
        npc->CastleSignBoardEff();
        if (const Ref<BaseScreenUI> screen = MainScreen()) screen->SiegeSignboard_Display(npc);
    }
    NPCSetAfter(npc);
    npc->SetBodySizePos(info->offSet_BodyX, info->offSet_BodyY);
    // Fired after the owner, state, tiles and plate are set, so listeners can already read them
    // from the NPC.
    FieldNews::Came.Fire(*npc);
    if (npc->_ModelSocket) npc->OldRotate = npc->_ModelSocket->Object().Rotation();
}

// Takes over the measures from the asset, except for the scale, which comes from the table row and
// is left alone if there is none.
void WorldPackets::NPCInfoSet(const Ref<NPC>& npc, const std::shared_ptr<NPCInfo>& npcInfo) {
    npc->npcInfo = npcInfo;
    npc->_fIdleTime = npcInfo->IdleingTime;
    npc->SetCollider(npcInfo->center, npcInfo->radius, npcInfo->height);
    npc->SetPos(npcInfo->topPos, npcInfo->centerPos, npcInfo->botPos);
    npc->SetBodySelfPos(npcInfo->offSet_BodyX, npcInfo->offSet_BodyY);
    if (const _TextData_NPCInfo_New* row = npc->Row()) npc->SetScale(row->fNPC_Scale);
    // ReceiveDie and ApplyDisappear free tiles by this copy, while CreateNPC occupies them by
    // info->TileSize. The two must stay equal, or some tiles would remain blocked or be freed
    // wrongly.
    npc->tileSize = npcInfo->TileSize;
    npc->bodySize = npcInfo->BodySize;
}

// What stands on the name plate. NPCs with a function in a town also show their role. Whether the plate is seen,
// SetNpcQuestUI_New finds out.
void WorldPackets::NPCInfoSet_Second(const Ref<NPC>& npc) {
    const _TextData_NPCInfo_New* row = npc->Row();
    if (!row) return;
    // A boss doesn't count as serving a town even if its row has a function, so it shows neither
    // role nor icon. In the role and icon columns the text "0" means that there is none.
    const bool isBoss = row->IsBossType(), servesTown = row->iNPC_Function != 0 && !isBoss;
    const bool hasRole = servesTown && row->strNPC_Role != "0", hasIcon = servesTown && row->strNPC_Icon != "0";
    // Called for both outcomes, since the body may come from the pool or from a fading NPC and
    // could still show the role of its last use. The icon button below is handled alike.
    ShowPart(npc->Text_Role, hasRole);
    if (hasRole) WriteText(npc->Text_Role, row->strNPC_Role);
    ShowPart(npc->Button_Icon, hasIcon);
    if (Ref<Image> icon = hasIcon && npc->Button_Icon ? npc->Button_Icon->GetComponent<Image>() : nullptr)
        icon->SetSprite(UIManager::instance->GetSprite(row->strNPC_Icon, AtlasType::BundleIconAtlas));
    WriteText(npc->Text_Name, npc->TextOf(NPC::Label::OverHead));
    ShowPart(npc->Text_Name, true);
    if (isBoss) ShowPart(npc->Image_BossMonster, true);
}

// Last step of the setup; it needs ownerUnique and the state that was handed to Init.
void WorldPackets::NPCSetAfter(const Ref<NPC>& npc) {
    npc->SetNpcQuestUI_New();
    MarkOwner(npc->ownerDebugImage, npc->ownerUnique);
    // He was dead before he came into view, so Die isn't called here and he goes straight to the
    // end of dying.
    if (npc->deadOrAlive == DeadOrAlive::DEAD) npc->OnDieFinished();
}

void WorldPackets::ReceiveFieldItemAppear(const SP_FieldItem_Appear& packet) {
    const Int3 tile = PackedValues::TileOf(packet._position);
    CreateFieldItem(packet.uFieldUnique, packet.uOwnerUnique, tile.X, tile.Y, packet.itemIndex);
}

void WorldPackets::ReceiveFieldItemCreate(const SP_FieldItem_Create& packet) {
    // The second position is where the item was dropped from. CreateFieldItem gets a pointer to
    // this local variable, so it may use it during the call but must not keep it.
    const Int3 tile = PackedValues::TileOf(packet._position), dropper = PackedValues::TileOf(packet._position2);
    CreateFieldItem(packet.uFieldUnique, packet.uOwnerUnique, tile.X, tile.Y, packet.itemIndex, &dropper);
}

// Shared by items that already lie there (droppedFrom is null) and items dropped just now. If the
// id is in use, the present object stays and the new item is ignored; unlike for NPCs, there is no
// exception for something that fades.
void WorldPackets::CreateFieldItem(uint32_t unique, uint32_t ownerUnique, int x, int y, int index,
                                   const Int3* droppedFrom) {
    if (Field().liveFieldDic.Contains(unique))
        return Log::Error("Field item appear & already exist unique :{}", unique);
    // The server never removes an item that the table doesn't know, so it isn't shown at all.
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    if (!row) return Log::Error("Field item of an unknown kind : {}", index);
    const Ref<SceneObject> body =
        Field().FieldItemPoolManager->OutPool("Tavrin_FieldItem", Game().CelltoWorld({x, y}), {});
    const Ref<FieldItem> item = body->GetComponent<FieldItem>();
    item->Init(x, y, unique, index, false);
    // A fresh drop starts with its effect from the dropper's tile; an item that was already lying
    // there shows its name at once, if it has a text for it.
    if (droppedFrom)
        item->DoDropEffect(*droppedFrom);
    else if (item->Text_Name)
        item->ShowName();
    item->ownerUnique = ownerUnique;
    Field().liveFieldDic.Set(unique, item);
    // Only the owner gets a button for the item on the main screen; other players' items still lie
    // in the field and in liveFieldDic.
    if (CheckMyUnique(ownerUnique)) AddButton(item);
    MarkOwner(item->ownerDebugImage, ownerUnique);
}

static const Receives<&WorldPackets::ReceiveAppear, &WorldPackets::ReceiveSelfDefenceAppear,
                      &WorldPackets::ReceiveNPCAppear, &WorldPackets::ReceiveFieldItemAppear,
                      &WorldPackets::ReceiveFieldItemCreate>
    appearMessages;
