#include "world/control/Gathering.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/LifeWorks.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/FieldNews.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/BesideControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Gathering, Component, FIELDS(), ACTIONS(LifeActionCancel, LookForWater, FishingDelay, LifeActionEnd))

constinit Handlers<> Gathering::NoLifeAction, Gathering::ByWater;

namespace {
constexpr int Fishing = ToInt(ItemDetailType::FISHING_ROD); // the kind of water tiles
constexpr float GaugeSeconds = LifeStep::Seconds - 0.2f;    // the gauge is gone before the next step begins
} // namespace

Gathering& Gathering::Get() {
    return BesideControl<Gathering>();
}

// --- Tools

static std::shared_ptr<ItemLiveData_New> WornTool() {
    return Game().inventoryItems_New.Get(Game().WornAt(ItemEquipPos_New::ITEM_POS_MAX));
}
int Gathering::CheckEquipedItem() {
    const std::shared_ptr<ItemLiveData_New> tool = WornTool();
    const _TextData_ItemInfo_New* row = tool ? TextDataHolder::GetTextData_ItemInfo().Find(tool->index) : nullptr;
    return row ? row->iItem_DetailType : 0;
}
static void WearOutTool() { // by any work, also by one that needs no tool
    const std::shared_ptr<ItemLiveData_New> tool = WornTool();
    if (!tool) return;
    if (tool->durability > 0) --tool->durability;
    FieldNews::OwnToolWears.Fire(tool->unique);
}

void Gathering::LifeActionToggle_Npc(bool bToggle) {
    PlayerControl& control = *Game().playerControl;
    if (bToggle) {
        if (control.GetTargetType() == PlayerControl::LifeActionTarget) {
            control.SetActButton(true);
            return control.ContinueAct();
        }
        ToastWords(control.GetClickedTarget() ? "UI.PlayerControl.ERROR.MSG.6" : "UI.PlayerControl.ERROR.MSG.5");
    }
    control.SetActButton(false);
}

void Gathering::RefuseLifeAction() {
    ToastWords("UI.PlayerControl.ERROR.MSG.2");
    LifeActionToggleChange();
}

// --- The button

void Gathering::LifeActionToggle_Tile(bool bToggle) {
    if (Game().bLifeAction() || GameScreen::IsOpen(enum_UICon::UICon_Confirm_GetheringGage)) return;
    if (bToggle) {
        if (iSaveTileIndex == Fishing) LifeActionStart(Fishing);
        return;
    }
    LifeActionAnimChange(0);
    Game().playerControl->SetActButton(false);
}

void Gathering::LifeActionToggleChange() {
    NoLifeAction.Fire();
}

// --- Where there is water

// A hunt or a quest that goes on by itself isn't interrupted for it, and nobody fishes in a siege or while players
// fight.
void Gathering::LookForWater() {
    if (IsOnCastleMap()) return;
    if (const float fightsFor = Game().m_LogoutLimit; fightsFor > 0) {
        CancelDelayed("LookForWater");
        return After("LookForWater", fightsFor);
    }
    const PlayerControl& control = *Game().playerControl;
    const Ref<PC> own = OwnCharacter();
    const bool isFree = own && own->deadOrAlive == DeadOrAlive::ALIVE && own->IsStandby() && !own->IsHorse() &&
                        !control.GetClickedTarget() && control.GetFinalDest() == Int3() && !Game().bautoQuest &&
                        !AutoPlay::IsOn();
    if (isFree && !Game().bLifeAction()) CheckWaterTile(own->finaltilexy, false);
}

void Gathering::LookForWaterSoon() {
    constexpr float Moment = 0.3f; // seconds; until then the character may walk on or do something else
    After("LookForWater", Moment);
}

void Gathering::LifeActionCheckTileItem() {
    LifeActionToggleChange();
    LookForWaterSoon();
}

constexpr int Directions = 8;
static List<int> DirectionsOfWater(const Int3& from) {
    List<int> water;
    for (int turn = 1; turn <= Directions; ++turn) {
        const int direction = turn % Directions;
        const Int3 tile = Character::GetNextTileofDir(from, direction);
        if (Game().GetGridMapName(tile.X, tile.Y) == Fishing) water.Add(direction);
    }
    return water;
}
// Along a shore that is parallel to the tiles (odd directions) the character faces the water straight. Such a shore
// lies in three directions in a row, and the first two of them tell which one it is.
static int DirectionTo(const List<int>& water) {
    if (water.Count() == 1) return water.Last();
    const auto isAheadOf = [](int facing, int direction) { // straight, or a turn to the left or right
        const int left = (facing + Directions - 1) % Directions, right = (facing + 1) % Directions;
        return direction == facing || direction == left || direction == right;
    };
    for (const int facing : {7, 5, 3, 1})
        if (isAheadOf(facing, water[0]) && isAheadOf(facing, water[1])) return facing;
    return water.Last();
}
void Gathering::CheckWaterTile(const Int3& curTile, bool IsOpen) {
    iSaveTileIndex = 0;
    iSaveDirIndex = -1;
    const List<int> water = DirectionsOfWater(curTile);
    if (water.Empty()) return LifeActionToggleChange();
    iSaveTileIndex = Fishing;
    iSaveDirIndex = DirectionTo(water);
    Game().playerControl->SetLifeActionButton(IsOpen);
    ByWater.Fire();
}

// --- The own work, step by step

void Gathering::LifeActionStart(int kind) {
    Game().playerControl->ClearAllAction();
    const Ref<PC> own = OwnCharacter();
    CheckWaterTile(own->finaltilexy, true);
    if (iSaveTileIndex != kind) return;
    Game().SetLifeAction(true);
    if (own->IsStandby())
        FishingDelay();
    else
        After("FishingDelay", 0.5f); // he comes to a halt first
}

void Gathering::FishingDelay() {
    OwnCharacter()->ForceDirection(iSaveDirIndex);
    LifeActionAnimChange(Fishing);
    Requests::Ask(
        *this, [this] { Game().networkMain->SendLifeAction(iSaveDirIndex, LifeStep::Water); },
        [this](RequestEnd how) {
            if (how != RequestEnd::Answered) LifeActionCancel();
        });
}

void Gathering::LifeActionDelay(int iResult) {
    Log::Info("Result : {}", iResult);
    if (!Game().bLifeAction()) return; // he has gone on to something else before the answer came
    After("LifeActionEnd", 0.7f);      // the line is thrown out first
}

void Gathering::LifeActionEnd() {
    Game().SetLifeAction(true);
    const LifeWork* work = FindWork(&LifeWork::Kind, iSaveTileIndex);
    if (Game().playerControl->GetFinalDest() != Int3() || !work) return;
    LifeActionAnimChange(iSaveTileIndex);
    GameScreen::ShowGathering(GameMain::GetAutoTranslate(work->Title), GaugeSeconds);
}

void Gathering::LifeActionResultItem(int step) {
    if (step == LifeStep::Failed) {
        if (!Game().bLifeAction()) return; // he has gone on to something else
        ToastWords("UI.PlayerControl.ERROR.MSG.1");
        return DelayLifeActionCancel();
    }
    WearOutTool();
    // Begins the next step, which lasts until its own result comes or the player leaves.
    const LifeWork* next = FindWork(&LifeWork::Step, step);
    if (!next || Game().playerControl->AttackButtonStatus() || GameScreen::IsCovered()) return;
    iSaveTileIndex = next->Kind;
    LifeActionEnd();
}

void Gathering::LifeActionCancel() {
    if (!Game().bLifeAction()) return;
    Game().SetLifeAction(false);
    for (const char* next : {"FishingDelay", "LifeActionEnd"}) CancelDelayed(next);
    LifeActionAnimChange(0);
    if (GameScreen::IsOpen(enum_UICon::UICon_Confirm_GetheringGage))
        GameScreen::Close(enum_UICon::UICon_Confirm_GetheringGage);
    Game().playerControl->ReleaseLifeActionButton();
    LookForWaterSoon();
}

void Gathering::DelayLifeActionCancel() {
    After("LifeActionCancel", 0.1f);
}

void Gathering::CheckTileAndEquipItem() {
    LifeActionCancel();
    CancelDelayed("LookForWater");
    if (!Game().playerControl->GetClickedTarget()) LifeActionToggleChange();
}

// --- Poses

void Gathering::LifeActionAnimChange(int kind) {
    OwnCharacter()->PoseForLifeAction(kind);
}

void Gathering::Unit_LifeActionAnimChange(uint32_t unique, int pose, int direction) {
    const Ref<PC> player = Game()._FieldObjectManage->liveFieldDic.Get(unique).As<PC>();
    if (!player) return Log::Warning("No player to gather : {}", unique);
    const bool standsUp = pose == LifePose::None || pose == LifePose::GetsUp;
    const LifeWork* work = WorkSeenAs(pose);
    if (!work && !standsUp) return Log::Info("Type : {}생산 에러 입니다.", pose);
    player->bLifeAction = !standsUp;
    if (!standsUp && work->Kind == Fishing && direction != LifePose::NoDirection) player->ForceDirection(direction);
    player->PoseForLifeAction(standsUp ? 0 : work->Kind);
}

void Gathering::FieldUnit_LifeActionDelay(uint32_t unique, int pose, int direction) {
    const Ref<PC> player = Game()._FieldObjectManage->liveFieldDic.Get(unique).As<PC>();
    if (player && !player->IsStandby()) Log::Info("너무 빨리 들어옴");
    Unit_LifeActionAnimChange(unique, pose, direction);
}
