// Gathering. Among herbs and on tilled fields it begins by itself where the player stands; beside water there is a
// button for it. It takes no tool.
#include "world/control/PlayerControl.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/LifeWorks.h"
#include "requests/NetworkMain.h"
#include "world/FieldNews.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr int Fishing = ToInt(ItemDetailType::FISHING_ROD); // the kind of water tiles
constexpr float GaugeSeconds = LifeStep::Seconds - 0.2f;    // the gauge is gone before the next step begins
} // namespace

int PlayerControl::CheckEquipedItem() {
    return 0;
}

void PlayerControl::RefuseLifeAction() {
    ToastWords("UI.PlayerControl.ERROR.MSG.2");
    NoLifeAction.Fire();
}

// --- The button

void PlayerControl::LifeActionToggle_Npc(bool bToggle) {
    if (bToggle) {
        if (GetTargetType() == LifeActionTarget) {
            SetActButton(true);
            return ContinueAct();
        }
        ToastWords(targetclickable ? "UI.PlayerControl.ERROR.MSG.6" : "UI.PlayerControl.ERROR.MSG.5");
    }
    SetActButton(false);
}

void PlayerControl::LifeActionToggle_Tile(bool bToggle) {
    if (Game().bLifeAction() || GameScreen::IsOpen(enum_UICon::UICon_Confirm_GetheringGage)) return;
    if (bToggle) {
        if (iSaveTileIndex == Fishing) LifeActionStart(Fishing);
        return;
    }
    LifeActionAnimChange(0);
    SetActButton(false);
}

void PlayerControl::LifeActionToggleChange() {
    NoLifeAction.Fire();
}

// --- The end

void PlayerControl::LifeActionCancel() {
    if (!Game().bLifeAction()) return;
    Game().SetLifeAction(false);
    for (const char* next : {"FishingDelay", "LifeActionEnd"}) CancelDelayed(next);
    LifeActionAnimChange(0);
    if (GameScreen::IsOpen(enum_UICon::UICon_Confirm_GetheringGage))
        GameScreen::Close(enum_UICon::UICon_Confirm_GetheringGage);
    ReleaseLifeActionButton();
    LookForWaterSoon();
}

void PlayerControl::DelayLifeActionCancel() {
    After("LifeActionCancel", 0.1f);
}

void PlayerControl::LifeActionCheckTileItem() {
    LifeActionToggleChange();
    LookForWaterSoon();
}

void PlayerControl::CheckTileAndEquipItem(const Int3&) {
    LifeActionCancel();
    CancelDelayed("LookForWater");
    if (!targetclickable) LifeActionToggleChange();
}

// --- Where there is water

// A hunt or a quest that goes on by itself isn't interrupted for it, and nobody fishes in a siege or while players
// fight.
void PlayerControl::LookForWater() {
    if (IsOnCastleMap()) return;
    if (const float fightsFor = Game().m_LogoutLimit; fightsFor > 0) {
        CancelDelayed("LookForWater");
        return After("LookForWater", fightsFor);
    }
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const bool isFree = own && own->deadOrAlive == DeadOrAlive::ALIVE && own->IsStandby() && !own->IsHorse() &&
                        !targetclickable && finaldest == Int3() && !Game().bautoQuest && !AutoPlay::IsOn();
    if (isFree && !Game().bLifeAction()) CheckWaterTile(own->finaltilexy, false);
}

void PlayerControl::LookForWaterSoon() {
    constexpr float Moment = 0.3f; // seconds; until then the character may walk on or do something else
    After("LookForWater", Moment);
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
// Along a shore that is parallel to the tiles (odd directions) the character faces the water straight.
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
void PlayerControl::CheckWaterTile(const Int3& curTile, bool IsOpen) {
    iSaveTileIndex = 0;
    iSaveDirIndex = -1;
    const List<int> water = DirectionsOfWater(curTile);
    if (water.Empty()) return LifeActionToggleChange();
    iSaveTileIndex = Fishing;
    iSaveDirIndex = DirectionTo(water);
    SetLifeActionButton(IsOpen);
    ByWater.Fire();
}

// --- The own action, step by step

void PlayerControl::LifeActionStart(int tileKind) {
    ClearAllAction();
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    CheckWaterTile(own->finaltilexy, true);
    if (iSaveTileIndex != tileKind) return;
    Game().SetLifeAction(true);
    if (own->IsStandby())
        FishingDelay();
    else
        After("FishingDelay", 0.5f);
}

void PlayerControl::FishingDelay() {
    Game()._FieldObjectManage->GetMyPC()->ForceDirection(iSaveDirIndex);
    LifeActionAnimChange(Fishing);
    Requests::Ask(
        *this, [this] { Game().networkMain->SendLifeAction(iSaveDirIndex, LifeStep::Water); },
        [this](RequestEnd how) {
            if (how != RequestEnd::Answered) LifeActionCancel();
        });
}

void PlayerControl::LifeActionDelay(int iResult) {
    Log::Info("Result : {}", iResult);
    After("LifeActionEnd", 0.7f); // the line is thrown out first
}

void PlayerControl::LifeActionEnd() {
    Game().SetLifeAction(true);
    const LifeWork* work = FindWork(&LifeWork::Kind, iSaveTileIndex);
    if (finaldest != Int3() || !work) return;
    LifeActionAnimChange(iSaveTileIndex);
    GameScreen::ShowGathering(GameMain::GetAutoTranslate(work->Title), GaugeSeconds);
}

// The tool would be worn in a place of its own, which no set of equipment has yet, so nobody wears one.
static void WearOutTool() {
    for (const auto& [unique, place] : Game().equipedItem) {
        if (place != ItemEquipPos_New::ITEM_POS_MAX) continue;
        const std::shared_ptr<ItemLiveData_New> tool = Game().inventoryItems_New.Get(unique);
        if (tool && tool->durability > 0) --tool->durability;
        return FieldNews::OwnToolWears.Fire(unique);
    }
}

void PlayerControl::LifeActionResultItem(int step) {
    if (step == LifeStep::Failed) {
        if (!Game().bLifeAction()) return; // he has gone on to something else
        ToastWords("UI.PlayerControl.ERROR.MSG.1");
        return DelayLifeActionCancel();
    }
    WearOutTool();
    // Begins the next step, which lasts until its own result comes or the player leaves.
    const LifeWork* next = FindWork(&LifeWork::Step, step);
    const bool isFighting = AttackButtonStatus() && targetclickable; // the button stays pressed after a hunt
    if (!next || isFighting || GameScreen::IsCovered()) return;
    iSaveTileIndex = next->Kind;
    LifeActionEnd();
}

// --- Poses

void PlayerControl::LifeActionAnimChange(int tileKind) {
    Game()._FieldObjectManage->GetMyPC()->PoseForLifeAction(tileKind);
}

void PlayerControl::Unit_LifeActionAnimChange(uint32_t unique, int pose, int direction) {
    const Ref<PC> player = Game()._FieldObjectManage->liveFieldDic.Get(unique).As<PC>();
    if (!player) return Log::Warning("No player to gather : {}", unique);
    const bool standsUp = pose == LifePose::None || pose == LifePose::GetsUp;
    const LifeWork* work = WorkSeenAs(pose);
    if (!work && !standsUp) return Log::Info("Type : {}생산 에러 입니다.", pose);
    player->bLifeAction = !standsUp;
    if (!standsUp && work->Kind == Fishing && direction != LifePose::NoDirection) player->ForceDirection(direction);
    player->PoseForLifeAction(standsUp ? 0 : work->Kind);
}

void PlayerControl::FieldUnit_LifeActionDelay(uint32_t unique, int pose, int direction) {
    const Ref<PC> player = Game()._FieldObjectManage->liveFieldDic.Get(unique).As<PC>();
    if (player && !player->IsStandby()) Log::Info("너무 빨리 들어옴");
    Unit_LifeActionAnimChange(unique, pose, direction);
}
