// Characters walk, are pushed, dash and ride. The own character moves at once, and the server only confirms its place;
// all others move when the server says so.
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "game/player/PlayData.h"
#include "game/rules/RideRules.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/world/Shared.h"
#include "handlers/world/WorldPackets.h"
#include "map/MapControl.h"
#include "map/MapManage.h"
#include "map/ObjectManage.h"
#include "protocol/PackedDetails.h"
#include "protocol/PackedValues.h"
#include "protocol/World.h"
#include "protocol/enums/FieldActions.h"
#include "protocol/enums/MoveKinds.h"
#include "protocol/enums/Social.h"
#include "requests/NetworkMain.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/widgets/CoolTimeImage.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/DevMarks.h"
#include "world/control/Gathering.h"
#include "world/control/PlayerControl.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

namespace {
bool IsLeap(MoveKind kind) {
    return kind == MoveKind::Leap || kind == MoveKind::LeapOfOther;
}
bool IsPush(MoveKind kind) {
    return kind == MoveKind::Push || kind == MoveKind::PushOfOther;
}
// The kind is cast straight from a number in the packet and may match none of the names. Without
// this test, Carry would return false for it and the character would walk.
bool IsKnown(MoveKind kind) {
    return kind == MoveKind::Walk || IsPush(kind) || IsLeap(kind);
}
// Brings him to that tile if he has leapt or was pushed. False if he walks.
bool Carry(Character& mover, const Int3& tile, MoveKind kind) {
    if (IsLeap(kind))
        mover.SkillMove(tile);
    else if (IsPush(kind))
        mover.PushMove(tile);
    else
        return false;
    return true;
}

// Passes the confirmed tile to everything that depends on the own place: view, neighbouring maps,
// blocks, weather, gathering. After a walk the figure itself isn't moved, since it set off when
// the player asked. A leap or a push is news to the client, so then the client's position and the
// requested tile are set too.
void ConfirmOwnMove(const Ref<Character>& own, const Int3& tile, MoveKind kind) {
    GameMain& game = Game();
    PlayerControl& control = *game.playerControl;
    control.lastMoveT = Clock::RealTime();
    control.AttackAnswered();
    own->SetServerPosition(tile);
    DevMarks::Get().UpdateFOVDebug(tile);
    game._FieldObjectManage->FOVProcess();
    game.NeighborMapControl(tile.X, tile.Y);
    if (const Ref<MapControl> blocks = MapControl::Loaded()) {
        if (kind != MoveKind::Walk) blocks->MoveClientPos(tile); // the player hasn't asked for this move
        blocks->MoveServerPos(tile);
    }
    NoteOwnPlace(tile);
    TellOwnTile(tile);
    game.ShowWeather();
    Gathering::Get().CheckTileAndEquipItem();
    game._FieldObjectManage->Reserch_DistanceCheck();
    // After a leap or a push, the tile last asked for no longer tells where he is. NoteDefeat in
    // PlayerKilling.cpp, for one, reads it as the place of his death.
    if (kind != MoveKind::Walk) control.requestedTile = tile;
    // The result isn't needed: false means a walk, and he is walking already.
    Carry(*own, tile, kind);
    if (game._ObjectManage) game._ObjectManage->CheckUpdate();
}

// Sets how fast an NPC moves, in tiles a second. `state` is SP_NPCMove::_NpcState.
void SetPace(NPC& npc, uint32_t state) {
    const _TextData_NPCInfo_New* row = npc.Row();
    if (!row) return;
    // Without its info, the NPC gets the factor 1, which changes nothing.
    const float timing = npc.npcInfo ? npc.npcInfo->Move_Timing : 1;
    // The table holds hundredths of a second for each tile: 50 gives 100 / 50 = 2 tiles a second.
    // A value of 0 or less would make no sense as a divisor and leaves the speed as it was.
    if (row->iNPC_MoveSpeed > 0) npc.liveMoveAniSpeed = npc.liveSpeed = 100.f / row->iNPC_MoveSpeed;
    // Without a fast speed in the table, the NPC moves at the pace set above, whatever its state
    // says.
    if (row->iNPC_FastMoveSpeed <= 0) return;
    const float fast = 100.f / row->iNPC_FastMoveSpeed;
    constexpr uint32_t PaceBits = 3;
    constexpr float FasterThanRunning = 3; // so many times as fast are NPCs that dash
    // Only the two lowest bits tell the pace, so other bits of the state don't disturb the
    // comparison: 6 & 3 leaves 2.
    const uint32_t pace = state & PaceBits;
    // Running applies the timing to the animation only, dashing to the movement too. With a table
    // value of 25, fast is 4; with a timing of 1.5, a runner covers 4 tiles a second with its
    // animation at 6, and a dash sets both to 4 * 1.5 * 3 = 18.
    if (pace == SP_NPCMove::Runs) {
        npc.liveMoveAniSpeed = fast * timing;
        npc.liveSpeed = fast;
    } else if (pace == SP_NPCMove::Dashes) {
        npc.liveMoveAniSpeed = npc.liveSpeed = fast * timing * FasterThanRunning;
    }
}

// Compares the final tiles of both, not where the figures are drawn at the moment. Without an own
// character nobody is seen, and TakeStep then removes the mover.
bool IsSeen(const Character& character) {
    const Ref<PC> own = OwnCharacter();
    return own &&
           FieldObjectManage::CheckIsometricFOV(Game().gameOption->fieldOfViewX, own->finaltilexy.X, own->finaltilexy.Y,
                                                character.finaltilexy.X, character.finaltilexy.Y);
}

// Works only with the test option on, and only for other players. ReceiveMove calls it before the
// step, so it tells the tile that the mover is about to leave.
void TellMoveInChat(uint32_t unique) {
    if (!Game().gameOption->b_MoveTest_Log_On_Chat) return;
    const Ref<Character> mover = FindCharacter(unique);
    if (!mover || mover->myType != CharacterType::PC) return;
    const std::string where =
        fmt::format("{} / {} / {}", mover->finaltilexy.X, mover->finaltilexy.Y, Game().GetTImestampNowRealTime());
    Game().networkProcess->OnChat({.Channel = enum_ChatType::Normal,
                                   .Author = mover->GetName(),
                                   .Text = GameMain::GetAutoTranslate("NetworkProcess.ReceiveMove.109.34") + where,
                                   .Speaker = unique});
}

// Goal matters only for walks, as leaps and pushes go straight to Tile. NpcState is read only when
// an NPC walks.
struct Step {
    Int3 Tile, Goal; // the next tile, and the final one
    MoveKind Kind = MoveKind::Walk;
    uint32_t NpcState = 0;
};
// Moves somebody else to his next tile, which he then occupies. If the player doesn't see that tile, he is removed.
void TakeStep(const Ref<Character>& mover, const Step& step) {
    FieldObjectManage& field = *Game()._FieldObjectManage;
    const uint32_t unique = mover->unique;
    // The old tiles have to be freed before the step, because finaltilexy changes with it.
    // Somebody out of view should have been removed after his last step, so this is logged, but he
    // still takes the step and may come back into view.
    if (IsSeen(*mover))
        field._OccupiedManage.RemoveOccupiedBlocks(unique, mover->finaltilexy, mover->tileSize);
    else
        Log::Error("Out of FOV moved :{}", unique);
    if (!Carry(*mover, step.Tile, step.Kind)) mover->Move(step.Tile, step.Goal, true);
    // The same test as above, now for the new tile: he either occupies it or leaves the field.
    if (IsSeen(*mover))
        field._OccupiedManage.AddOccupiedBlocks(unique, mover->finaltilexy, 0, mover->tileSize);
    else
        field.RemoveFieldObject(unique);
    if (field.list_Research.Contains(mover)) field.Reserch_DistanceCheck();
}
// The common way of both move messages. Whoever is unknown, hindered by a state or dead isn't
// moved. The own character branches off to ConfirmOwnMove, so TakeStep can't remove him for being
// out of view.
void MoveCharacter(uint32_t unique, const Step& step) {
    const Ref<Character> mover = FindCharacter(unique);
    if (!mover) return Log::Error("Unknown move character:{}", unique);
    if (const int reason = mover->StatesAgainstSteps())
        return Log::Error("Character Can Not Move:{} / {}", unique, reason);
    if (mover->deadOrAlive == DeadOrAlive::DEAD) return Log::Error("Dead NPC or PC moved:{}", unique);
    if (mover->myType == CharacterType::YOU) return ConfirmOwnMove(mover, step.Tile, step.Kind);

    if (mover->myType == CharacterType::NPC) {
        // A leap or a push keeps the pace of the last walk.
        if (const Ref<NPC> npc = mover.As<NPC>(); npc && step.Kind == MoveKind::Walk) SetPace(*npc, step.NpcState);
    } else if (const Ref<PC> player = mover.As<PC>(); player && player->bLifeAction)
        Gathering::Get().Unit_LifeActionAnimChange(unique, LifePose::GetsUp, 0); // stands up before he walks
    TakeStep(mover, step);
}
} // namespace

// --- Moves

void WorldPackets::ReceiveMove(const SP_Move& packet) {
    const uint32_t unique = packet.dwFieldUnique;
    const Int3 tile = PackedValues::TileOf(packet._poition);
    // The result is only a part of the number, taken out by MoveDetail. Anything but 0 is a
    // failure: MoveFailPC gets the tile from the packet, and the steps below are skipped.
    if (const int result = MoveDetail::Result.In(static_cast<uint32_t>(packet._result))) {
        Game()._FieldObjectManage->MoveFailPC(unique, tile.X, tile.Y, result);
        if (const Ref<Character> mover = FindCharacter(unique)) Log::Info("Move Fail! : {}", mover->Object().Name());
        return;
    }
    const MoveKind kind{packet._i32Type};
    if (!IsKnown(kind)) return Log::Info("Unknown Type : {}", ToInt(kind));
    if (kind == MoveKind::Walk)
        TellMoveInChat(unique);
    else
        Log::Info(IsPush(kind) ? "Knock back" : "SkillMove");
    MoveCharacter(unique, {.Tile = tile, .Goal = PackedValues::TileOf(packet._TargetPoition), .Kind = kind});
    if (kind != MoveKind::Walk) return;
    // Looked up anew, because the step may have taken him out of view and so out of the field.
    if (const Ref<Character> mover = FindCharacter(unique)) mover->Count(mover->counters.sp_MoveCount);
}

void WorldPackets::ReceiveNPCMove(const SP_NPCMove& packet) {
    const Int3 tile = PackedValues::TileOf(packet._position);
    const MoveKind kind{packet._i32Type};
    // A push of the kind PushOfOther isn't taken for NPCs and is dropped like an unknown number.
    if (!IsKnown(kind) || kind == MoveKind::PushOfOther) return Log::Info("Unknown Type : {}", ToInt(kind));
    if (kind != MoveKind::Walk) Log::Info(IsLeap(kind) ? "Skill Move : {}" : "Knock Back : {}", packet.dwFieldUnique);
    // This message has no separate goal, so the next tile is also the final one.
    MoveCharacter(packet.dwFieldUnique, {.Tile = tile, .Goal = tile, .Kind = kind, .NpcState = packet._NpcState});
}

// --- Riding. Walking and running are switched with the same request

// Starts the time in which the ride button doesn't answer, and shows it there.
static void PauseRiding(int milliseconds) {
    // 1500 milliseconds become 1.5 seconds, counted from now. The end is kept in _PlayData even if
    // there is no main screen to show it.
    const float seconds = static_cast<float>(milliseconds) / 1000, end = Clock::RealTime() + seconds;
    Game()._PlayData->_RideButtonCool = end;
    const Ref<BaseScreenUI> screen = MainScreen();
    if (screen && screen->_HorseButtonCool) screen->_HorseButtonCool->SetCoolTime(end, seconds);
}

void WorldPackets::ReceiveMyRide(const SP_MyRide& packet) {
    const Ref<PC> own = OwnCharacter();
    if (TellIfRefused(packet.iResult) || !own) return;
    // Otherwise he has only switched from running to walking.
    const bool getsOn = packet.iType != RideOrder::GetOff, getsOff = !getsOn && own->IsHorse();
    if (getsOn && MainScreen()) MainScreen()->ClickAuto(false); // stops auto-hunting; after riding it goes on
    // Both are false if he was on foot and stays so. They were worked out before ApplyRide, which
    // changes the very state that IsHorse tells.
    if (getsOn || getsOff) {
        Game().playerControl->SetActButton(false);
        // For the own character, tablet and look come from what the client knows. For others,
        // ReceiveRide takes them from the packet.
        ApplyRide(own->unique, packet.iType, MountTablet(), ChosenLook, own->isFlagOn);
    }
    if (getsOff) Gathering::Get().LifeActionCheckTileItem();
    // Stands outside the test above, so switching from running to walking pauses the button as
    // well.
    if (packet.iCoolTime >= 1)
        PauseRiding(packet.iCoolTime);
    else if (const _TextData_MapaeInfo* tablet = MountTabletRow()) // the server hasn't sent a time
        PauseRiding(tablet->iRide_CoolTime);
}

void WorldPackets::ReceiveRide(const SP_Ride& packet) {
    ApplyRide(packet.uFieldUnique, packet.iIndex, packet.i32HorseIndex, packet.iSkinIndex, packet.i32HorseFlag == 1);
}

// Serves the own ride and those of others. Any order but GetOff means riding, and a unique that
// belongs to no player in the field is ignored.
void WorldPackets::ApplyRide(uint32_t unique, int order, int ridedHorseIndex, int horseSkinIndex, bool horseFlag) {
    const Ref<PC> rider = FindCharacter(unique).As<PC>();
    if (!rider) return;
    rider->isFlagOn = horseFlag;
    rider->horseSkinIndex = horseSkinIndex;
    rider->SetHorse(order != RideOrder::GetOff ? Character::Rides : Character::OnFoot, ridedHorseIndex, horseSkinIndex);
}

static const Receives<&WorldPackets::ReceiveMove, &WorldPackets::ReceiveNPCMove, &WorldPackets::ReceiveMyRide,
                      &WorldPackets::ReceiveRide>
    moveMessages;
