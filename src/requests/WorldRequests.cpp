/*
 * Turns the player's actions in the field into messages to the server: steps, riding, picking up,
 * warps, saved places and a new name. Most go through Requests::Send, which also takes the lock
 * for the input or NoLock; steps and pickups go straight to NetworkMain. UIWarp, and UI_MapSave
 * when it warps, first ask CanWarp and send nothing if it refuses. Some requests also leave a note
 * in the client's state, such as the requested tile or the asked place.
 */
#include "requests/WorldRequests.h"

#include "game/GameMain.h"
#include "game/state/AskedPlace.h"
#include "game/state/OwnState.h"
#include "game/texts/Words.h"
#include "map/MapControl.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/Castles.h"
#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "protocol/PackedValues.h"
#include "protocol/World.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"
#include "tables/world/TextData_WarpInfo.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// --- Walking and riding

void WorldRequests::SendMove(const Int3& dest) {
    GameMain& game = Game();
    PlayerControl& control = *game.playerControl;
    CP_Move packet;
    packet._position = PackedValues::CombineXY(dest.X, dest.Y);
    // A single step has the same tile as its position and its goal.
    packet._TargetPoition = packet._position;
    // The client notes the tile and moves its own mark on the map at once, without waiting for the
    // server.
    control.requestedTile = dest;
    // While no map is loaded there is nothing to update, but the step is still sent.
    if (const Ref<MapControl> blocks = MapControl::Loaded()) blocks->MoveClientPos(dest);
    Log::Info("CM_MOVE : {} , {}", dest.X, dest.Y);
    if (const Ref<PC> own = OwnCharacter()) own->Count(own->counters.cp_MoveCount);
    game.networkMain->SendPacket(packet);
    // Walking on drops the clicked NPC.
    control.SetClickNpc(nullptr);
}

// One message serves both: 1 means "get on" or "run", 0 "get off" or "walk". The server knows who has a mount.
static void SendPace(int type) {
    CP_Ride packet;
    packet.iType = type;
    Requests::Send(packet, UILock::HorseRide);
}
void WorldRequests::SendRide(int type) {
    Log::Info("Ride{}", type);
    SendPace(type);
    Log::Info("CM_RIDE");
}
void WorldRequests::SendMoveTypeChange(MovementType type) {
    SendPace(ToInt(type));
}

void WorldRequests::AskForServerMap(const Int3& around) {
    CP_Debuging packet;
    packet.X = around.X;
    packet.Y = around.Y;
    Requests::Send(packet, Requests::NoLock, "CM_DEBUGING : {} , {}", around.X, around.Y);
}

void WorldRequests::SendFieldItemPickup(uint32_t unique) {
    CP_FieldItem_Pickup packet;
    packet.uFieldUnique = unique;
    Log::Info("CM_FIELD_ITEM_PICKUP : {}", unique);
    Game().networkMain->SendPacket(packet);
}

void WorldRequests::SendLifeAction(int Direction, int iType) {
    CP_LIFE_ACTION packet;
    packet._i32Type = iType;
    packet._i32Direction = Direction;
    Requests::Send(packet, Requests::NoLock, "CM_LIFE_ACTION : {} / {}", iType, Direction);
}

// --- Warps and the rest

// False when the player can't warp now, which he is then told, except while a map is loading.
static bool CanWarp() {
    // These two reasons are told to the player; the loading of a map below refuses silently.
    if (Game().playerControl->IsMoveStun() || Game().bCurDungeon) {
        ToastWords("SYSTEM.CANT.CURRENT.WARP");
        return false;
    }
    return Game().networkMain->currentOrder != ProcessOrder::mapLoad;
}

void WorldRequests::UIWarp(int warpIndex) {
    if (!CanWarp()) return;
    CP_Warp packet;
    packet.iWarpIndex = warpIndex;
    Requests::Send(packet, UILock::UIWarp, "CM_WARP : {}", warpIndex);
}

static std::string NameOfThisPlace() {
    int map = Game().MyMapIndex, part = Game().MyMapNum;
    auto info = Game().mapManage->GetMapInfo(map);
    // The part is looked up with Has before it is indexed, so an unknown map or part ends in the
    // fallback name, which is then sent like a real one.
    if (info && info->InnerMapInfo_.Has(part)) return info->InnerMapInfo_[part].GetMapName(map, part);
    Log::Error("NetworkMain - UI_MapSave - CP_CASH_ITEM_WARP-Regist_CurPosError : {} / {}", map, part);
    return "UnkownPlace";
}

void WorldRequests::UI_MapSave(int i32Index, CP_CASH_ITEM_WARP_enum_Type eType, const std::string& Name) {
    using enum CP_CASH_ITEM_WARP_enum_Type;
    // Only going to a place needs the check. Saving, deleting and renaming work even when the
    // player can't warp.
    if (eType == Warp && !CanWarp()) return;
    CP_CASH_ITEM_WARP packet;
    // The client counts places from 0 and the message from 1, so the first place, 0, is sent as 1.
    packet._i32Index = i32Index + 1;
    packet._i32Type = ToInt(eType);
    // When saving the current position, the name passed in is ignored.
    packet.m_wszName = eType == Regist_CurPos ? NameOfThisPlace() : Name;
    // Noted before sending, with the index still counted from 0. The text is read back from the
    // packet, so it is the name really sent, including one taken from the map.
    OwnState<AskedPlace>() = {.Key = i32Index, .StrTemp = packet.m_wszName.Text()};
    Requests::Send(packet, UILock::UI_CashItem_Warp_Warp, "CP_CASH_ITEM_WARP - index : {} / {} / {} / {}",
                   packet._i32Index, EnumName(eType), packet._i32Type, packet.m_wszName.Text());
}

void WorldRequests::SendHorseFlagAvailable(bool shows) {
    CP_HORSE_FLAG packet;
    // Sent as 1 for shown and 0 for hidden.
    packet._i32Type = shows;
    Requests::Send(packet, "CM_HORSE_FLAG : {}", packet._i32Type);
}

// Cancelling doesn't lock the input, so the player can go on at once.
void WorldRequests::SendNameChange(uint64_t _i64ItemUnique, const std::string& _ChangeName, int _Type) {
    CP_ChangeName packet;
    packet.m_strChangeName = _ChangeName;
    packet.i64ItemUnique = _i64ItemUnique;
    packet.iResult = _Type;
    // Every type but Cancel takes the lock for using an item.
    Requests::Send(packet, Requests::LockIf(_Type != Renaming::Cancel, UILock::ItemUse), "CM_CHANGENAME : {} / {} / {}",
                   _i64ItemUnique, _ChangeName, _Type);
}
