// Other players come into view, and change their looks.
#include "engine/Guard.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/player/PlayData.h"
#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "protocol/PackedValues.h"
#include "protocol/World.h"
#include "protocol/enums/World.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "world/CharacterTask.h"
#include "world/FieldNews.h"
#include "world/FieldSounds.h"
#include "world/ModelSocket.h"
#include "world/PC.h"
#include "world/control/Gathering.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/GOPoolManager.h"
#include "world/field/PCManage.h"

namespace {
// One step of an appearance: when it fails, the rest goes on.
void Try(const char* step, Call call) {
    if (!Guarded("SetPCInfo", call)) Log::Error("SetPCInfo - {} - Error ", step);
}

// A player character of the field; none, with a log line, for everything else.
Ref<PC> PlayerOf(const FieldObjectManage& field, uint32_t unique, const char* complaint = "Not Equipable character:") {
    Ref<PC> player = field.liveFieldDic.Get(unique).As<PC>();
    if (!player) Log::Error("{}{}", complaint, unique);
    return player;
}

const _TextData_TransformInfo* TransformRow(int id) {
    return id == 0 ? nullptr : TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Get(id);
}
} // namespace

// A body for a player who comes into view. If he is already there, he can only come again while he fades; otherwise the
// result is null, with a log line.
static Ref<PC> BodyFor(FieldObjectManage& field, uint32_t unique, const Int3& tile) {
    if (const Ref<Clickable> present = field.liveFieldDic.Get(unique)) {
        const Ref<PC> player = present.As<PC>();
        if (player && player->IsFading()) {
            Log::Info("Fading PC re-appeared (not a problem) : {}", unique);
            return player;
        }
        Log::Error("Exist PC Unique :{}", unique);
        return nullptr;
    }
    const Ref<PC> made = field.PCPoolManager->OutPool("Tavrin_PC", Game().CelltoWorld(tile), {})->GetComponent<PC>();
    field.liveFieldDic.Set(unique, made);
    return made;
}

// --- A player comes into view, in these steps. His figure may have been somebody else's.

// The figure becomes this player, in the plain body of his class. This clears what the next steps set.
static void BecomePlayer(PC& player, const SP_Appear& seen, const Int3& tile) {
    const PC_Info_New& info = seen._PC_Info;
    const detailApart detail = PackedValues::ApartDetail(seen._detail);
    player.InitLiveData();
    player.DequipWeapon();
    player.SetKWANGSALIcon(info._bVillain);
    Try("SetPCInfoFrom_", [&] { player.SetPCInfo(info, seen.dwFieldUnique); });
    player.Init(
        {.Tile = tile, ._fieldUnique = seen.dwFieldUnique, .Kind = CharacterType::PC, .State = detail.deadOrAlive});
    player.ForceDirection(detail.dir);
    player.SetPlayer(false);
}

// He stands on his tile, with his guardians, the colour of his side and his marks.
static void StandThere(FieldObjectManage& field, PC& player, const SP_Appear& seen, const Int3& tile) {
    const detailApart detail = PackedValues::ApartDetail(seen._detail);
    player.ShowSinsuAppear();
    Try("Sinsu_Occupy_Icon", [&] { player.Sinsu_Occupy_Icon(0, false); });
    Try("SetWorldBangPa_RankTitle", [&] { player.SetWorldBangPa_RankTitle(); });
    player.isOurSide = detail.ourside;
    player.isCastleOutSide = detail.CastleOutSide;
    player.SetWorldTeam(detail.PCworldTeam);
    if (player.deadOrAlive == DeadOrAlive::ALIVE)
        Try("AddOccupiedBlocks",
            [&] { field._OccupiedManage.AddOccupiedBlocks(player.unique, tile, detail.appearType, player.tileSize); });
    player.bLifeAction = false;
    player.SetMunpaMark();
    player.SetPartyMark();
    player.SetAtkSpeed(Game().GetAdjustedAtkSpeed(seen._AttakSpeed));
}

// His transformation takes the place of the plain body.
static void ShowForm(FieldObjectManage& field, PC& player, const PC_Info_New& info) {
    TransformInfo& form = *player.transformInfo;
    form.iTransformID = PersonDetail::Transform.In(info.dwDetail3);
    form.iSkinID = 0;
    form.iAwakenStep = PersonDetail::TransformStep.In(info._iDetail6);
    if (const _TextData_TransformInfo* row = TransformRow(form.iTransformID))
        player.pcIndex = row->strTransform_PcInfoID;
    player.horseSkinIndex = PersonDetail::Mount.In(info.dwDetail3);
    player.SetCurMovementType(static_cast<MovementType>(PersonDetail::Movement.In(info.dwDetail2)));
    // The dead are shown without a transformation.
    if (form.iTransformID != 0 && player.deadOrAlive == DeadOrAlive::ALIVE)
        Try("SetPlayerController", [&] { field.SetPlayerController(player.unique); });
    FieldNews::RoleChanged.Fire(player);
    FieldNews::PartyMoved.Fire();
}

// What he is doing: he gathers, comes in, lies dead, walks or rides.
static void ShowDoing(PC& player, const SP_Appear& seen) {
    const detailApart detail = PackedValues::ApartDetail(seen._detail);
    const uint32_t detail2 = seen._detail2, detail3 = seen._detail3;
    const int arrival = detail.appearType;
    if (const int pose = AppearDetail::Gathers.In(detail2); pose != 0)
        Try("iLifeActionType", [&] { Gathering::Get().Unit_LifeActionAnimChange(player.unique, pose, detail.dir); });
    if (arrival == Arrival::Fades || arrival == Arrival::FadesToo || arrival == Arrival::AmongOthers)
        Try("DoFadeIn", [&] { player.DoFadeIn(); });
    player.HandleAniLayers();
    const bool isDead = player.deadOrAlive == DeadOrAlive::DEAD; // a dead player has no mark on maps
    if (isDead) Try("OnDieFinished", [&] { player.OnDieFinished(); });
    player._fMoveSpeedPer = static_cast<float>(AppearDetail::Speed.In(detail3));
    player.isFlagOn = PersonDetail::HasFlag.In(seen._PC_Info.dwDetail4) != 0;
    if (seen._PC_Info._iDetail5 != 0) player.SetRide(Character::Rides, player.horseSkinIndex);
    player.Castle_TeamCheck();
}

void FieldObjectManage::CreatePC_New(const SP_Appear& seen) {
    const Int3 tile = PackedValues::TileOf(seen._position);
    const Ref<PC> player = BodyFor(*this, seen.dwFieldUnique, tile);
    if (!player) return;
    BecomePlayer(*player, seen, tile);
    StandThere(*this, *player, seen, tile);
    ShowForm(*this, *player, seen._PC_Info);
    ShowDoing(*player, seen);
    FieldNews::Came.Fire(*player);
}

// --- He changes his look, his grade or his clan

void FieldObjectManage::SetPlayerController(uint32_t unique) {
    const Ref<PC> player = PlayerOf(*this, unique);
    if (!player || player->IsActing()) return;
    if (player->pcInfo && player->pcIndex == 0) return;
    const std::shared_ptr<PCInfo> body =
        Game().pcManage->GetPcInfo(Game().GetControllerName(player->pcIndex), player->sex, player->myType);
    if (!body) return Log::Error("pcInfo null");
    player->pcInfo = body;
    if (!PC::AreTransformationsOff() && !GameScreen::IsSigningIn()) {
        const Vector3 place = player->Object().Position();
        const bool isTransform = player->pcIndex >= PC::FirstTransformedLook;
        if (isTransform) PlaySoundAt(place, "EFF_Sound_Summon");
        Game().OutPoolEffect(player, isTransform ? "EFF_Form_Change" : "EFF_Form_Change_Cancle", place, {},
                             Vector3::One, true);
    }
    player->SetModel();
    if (player->deadOrAlive == DeadOrAlive::DEAD) player->AlreadyDead(0); // a dead player stays down
    player->SetPos(body->topPos, body->centerPos, body->botPos);
    player->SetBodySelfPos(body->offSet_BodyX, body->offSet_BodyY);
    player->SetBodySize(body->UpScale);
    player->SetCollider();
    player->_fIdleTime = body->IdleingTime;
    player->SetCurMovementType(player->myMovementType);
}

void FieldObjectManage::ChgCharactor(const SP_CHARACTER_UPGRADE& packet) {
    const Ref<PC> player = PlayerOf(*this, packet._ui32Fieldunique);
    if (!player) return;
    const bool isMine = player->myType == CharacterType::YOU;
    // The body in which he is shown, and the one that he has without a transformation.
    const int Iindex = packet._i32PcIndex, OriginPCIndex = packet._i32OriginPcIndex;
    if (isMine)
        Game().SetMyOriginPcIndex(OriginPCIndex);
    else
        player->pcorignIndex = OriginPCIndex;

    const TransformInfo& form = *player->transformInfo;
    const bool isAwake = form.i32AwakeTransIndex != 0;
    LookChange change{.NewGrade = static_cast<PCGrade_2914K>(packet._i32GradeJob), .IsAtOnce = false};
    if (isMine && isAwake) {
        // The player's own awakening always shows, and takes the place of his transformation.
        change.Body = form.i32AwakeTransPCIndex;
    } else if (isMine ? player->HidesOwnTransformation() : !player->showTrans) {
        // Other transformations can be hidden: his own by a setting, those of others in some places.
        change.Body = OriginPCIndex;
    } else {
        change.Form = form.iTransformID;
        change.Body = isAwake ? form.i32AwakeTransPCIndex : Iindex;
    }
    CharTransform(packet._ui32Fieldunique, change);
}

void FieldObjectManage::Test_ChgCharactor(uint32_t unique, int iGroupJob, int iJob, int iGrade, int sex, int pcIndex) {
    const Ref<PC> player = PlayerOf(*this, unique);
    if (!player) return;
    player->groupJob_2914K = static_cast<PCGroupJob_2914K>(iGroupJob);
    player->_Job = static_cast<JOB_TYPE>(iJob);
    player->grade_2914K = static_cast<PCGrade_2914K>(iGrade);
    player->sex = static_cast<PCSex>(sex);
    player->pcIndex = pcIndex;
    SetPlayerController(unique);
    player->HandleAniLayers();
}

void FieldObjectManage::MunpaAppear(uint32_t unique, const Munpa_Info& munpaInfo) {
    const Ref<PC> player = PlayerOf(*this, unique, "Error PC Unique :");
    if (!player) return;
    player->munpaInfo = std::make_shared<MunpaInfo>();
    player->munpaInfo->MunpaUnique = munpaInfo.munpaUnique;
    player->munpaInfo->MunpaSymbolInfo = munpaInfo._stMunpaSYMBOLInfo;
    player->munpaInfo->MunpaName = munpaInfo.munpaName;
    player->munpaInfo->iClass = munpaInfo.iclass;
    player->SetMunpaMark();
}
