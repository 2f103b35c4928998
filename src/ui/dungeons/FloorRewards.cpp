#include "ui/dungeons/FloorRewards.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Dungeons.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/Control_Dungeon_InfinityTower.h"
#include "ui/dungeons/UICon_Confirm_InfinityTower.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/OlderRewardDialogs.h"
#include "ui/older/PlayUIManager.h"
#include "ui/rewards/AfterReward.h"

namespace {
void ShowReward(const SP_INFINITYTOWER_RESULT& packet, const char* title, std::function<void()> next) {
    const std::string subtitle = ReplaceAll(Words("UI.REWARD.TRAINING_CONTENT"), "!$", FloorInText(packet.iFloor));
    UIManager::instance->ConfirmWin_Reward_AfterDraw({._strMainTitle = Words(title),
                                                      ._strSubTitle = subtitle,
                                                      .Things = RewardThings::Of(packet.iItemID, packet.iItemCount),
                                                      ._lExp = packet.iRewardEXP});
    AfterReward(std::move(next));
}
// Shows the reward. After a boss was slain, the player first sees its fall; then NPCs of the floor may begin a talk,
// which would cover the reward.
Routine ShowAfterTalk(SP_INFINITYTOWER_RESULT packet) {
    co_await Seconds(static_cast<float>(UICon_Confirm_InfinityTower::TriumphSeconds()));
    co_await UntilTalksEnd();
    if (!MainScreen()) co_return; // the player has left the game's main screen
    ShowReward(packet, "UI.REWARD.TRAINING_TITLE", [] { MainScreen()->BSUI_DugeonInfo_->InfinityDungeonClear(); });
}
// Shows the reward with the buttons for the next floor. After a while the window goes on by itself; the time for the
// boss's fall is part of that while.
Routine ShowWayOn(SP_INFINITYTOWER_RESULT packet) {
    if (const int triumph = UICon_Confirm_InfinityTower::TriumphSeconds(); triumph > 0) {
        co_await Seconds(static_cast<float>(triumph));
        if (!MainScreen() || !IsOnMap(enum_MapType::TrainingCave)) co_return; // the player has left the tower
    }
    MainScreen()->BSUI_DugeonInfo_->InfinityDungeonClear(); // shows the way on also when the player closes that window
    UIManager::instance->Confirm_InfityTower_Result(
        UICon_Confirm_InfinityTower::Cleared, RewardThings::Of(packet.iItemID, packet.iItemCount), packet.iRewardEXP);
}
// The dialog of the older panel, which tells the reward in place of the newer windows. Null while it is closed.
Ref<ConfirmManager_RewardItem> OpenOlderReward() {
    const Ref<PlayUIManager> older = Game().PlayUIManager_;
    return older && IsShown(older->ConfirmManager_RewardItem_) ? older->ConfirmManager_RewardItem_ : nullptr;
}
} // namespace

void FloorRewards::ShowSkipped(const SP_INFINITYTOWER_RESULT& floor) {
    ShowReward(floor, "UI.REWARD.SUBJUGATION_TITLE", [] {
        if (const auto tower = Control_Dungeon_InfinityTower::Loaded()) tower->uICon_InfinityTower_Skip->SkipReward();
    });
}

void FloorRewards::ShowWon(const SP_INFINITYTOWER_RESULT& floor) {
    if (const auto older = OpenOlderReward()) {
        older->ShowReward(RewardThings::Of(floor.iItemID, floor.iItemCount), floor.iRewardEXP);
        MainScreen()->BSUI_DugeonInfo_->InfinityDungeonClear();
    } else if (UICon_Confirm_InfinityTower::KeepsGoing()) {
        UIManager::instance->Start(ShowWayOn(floor));
    } else {
        UIManager::instance->Start(ShowAfterTalk(floor));
    }
    MainScreen()->BSUI_DugeonInfo_->InfinityTowerTimeOff();
}
