// The tower and the cave: floors that are won one after the other against the clock, or skipped for their reward.
#include "handlers/quests/QuestPackets.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/Shared.h"
#include "handlers/world/Shared.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Dungeons.h"
#include "protocol/Growth.h"
#include "protocol/enums/DungeonActions.h"
#include "tables/ResultCodes.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/Control_Dungeon_InfinityTower.h"
#include "ui/dungeons/UICon_Confirm_InfinityTower.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "ui/framework/widgets/Quest_TimeLimit.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/RewardDialogs.h"
#include "ui/older/dungeons/DungeonUIContainer.h"
#include "ui/quests/ListItem_QuestTapCon.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/rewards/AfterReward.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Also the kind of a reward for a floor that nobody fought for.
constexpr int Skipped = ENUM_ALL_ERROR_INFINITYTOWER_SKIP;

Ref<Control_Dungeon_InfinityTower> Tower() {
    const auto window = UIManager::instance->Find<UICon_Dungeon>(enum_UICon::UICon_Dungeon);
    return window ? window->Control_Dungeon_InfinityTower : nullptr;
}

void ShowReward(const SP_INFINITYTOWER_RESULT& packet, const char* title, std::function<void()> next) {
    const std::string subtitle =
        ReplaceAll(GameMain::GetTranslationFile("UI.REWARD.TRAINING_CONTENT"), "!$", std::to_string(packet.iFloor));
    const RewardThings things = RewardThings::Of(packet.iItemID, packet.iItemCount);
    const Dictionary<enum_CostType, uint32_t> noMoney{};
    UIManager::instance->ConfirmWin_Reward(GameMain::GetTranslationFile(title), subtitle, nullptr, things, noMoney,
                                           packet.iRewardEXP);
    AfterReward(std::move(next));
}
// A lord's fall is looked at first. Those of the floor may have something to say about it, and their talk would lie
// over the reward.
Routine ShowAfterTalk(SP_INFINITYTOWER_RESULT packet) {
    constexpr float UntilTheyBegin = 0.5f;
    co_await Seconds(std::max(UntilTheyBegin, static_cast<float>(UICon_Confirm_InfinityTower::TriumphSeconds())));
    co_await Until([] { return !IsShown(UIManager::instance->NpcTalkUIContainer_); });
    if (!MainScreen()) co_return; // the player has left
    ShowReward(packet, "UI.REWARD.TRAINING_TITLE", [] { MainScreen()->BSUI_DugeonInfo_->InfinityDungeonClear(); });
}
// The reward with the ways on, of which the window takes one by itself after a while: no later after a lord's fall.
Routine ShowWayOn(SP_INFINITYTOWER_RESULT packet) {
    if (const int triumph = UICon_Confirm_InfinityTower::TriumphSeconds(); triumph > 0) {
        co_await Seconds(static_cast<float>(triumph));
        if (!MainScreen() || !IsOnMap(enum_MapType::TrainingCave)) co_return; // the player has left
    }
    MainScreen()->BSUI_DugeonInfo_->InfinityDungeonClear(); // for who closes that window
    UIManager::instance->Confirm_InfityTower_Result(
        UICon_Confirm_InfinityTower::Cleared, RewardThings::Of(packet.iItemID, packet.iItemCount), packet.iRewardEXP);
}
// The older panel of the cave hears of it first.
bool IsRewardTold() {
    const Ref<PlayUIManager> older = Game().PlayUIManager_;
    return older && IsShown(older->ConfirmManager_RewardItem_);
}
} // namespace

void QuestPackets::ReceiveInfinityTowerInfo(const SP_INFINITYTOWER_INFO& packet) {
    GameMain& game = Game();
    game.icur_Floor = packet.i32CurrentFloor; // the panel inside needs it, also without the window
    game.imax_Floor = packet.i32MaxFloor;
    game.icurrent_Count = packet.i32EnterCount;
    game.bclear_MaxFloor = packet.bMaxClear;
    News::Tell(Refresh::Today);
    if (const auto tower = Tower()) tower->SetTowerInfo(packet);
}

void QuestPackets::ReceiveInfinityTowerEnter(const SP_INFINITYTOWER_ENTER& packet) {
    GameMain& game = Game();
    if (packet.iResult == 0) {
        --game.icurrent_Count;
        if (packet.iType == TowerAction::Leave && AutoPlay::IsOn()) game._bDungeonOutAutoPlay = true;
    } else if (packet.iResult != Skipped) {
        TellRefusal(packet.iResult);
    }
}

void QuestPackets::ReceiveInfinityTowerNpcCount(const SP_INFINITYTOWER_NPC_COUNT& packet) {
    Game().icur_TargetCount = packet.i32CurCount;
    Game().imax_TargetCount = packet.i32MaxCount;
    const Ref<QuestTapCon> tracker = MainScreen()->questTapCon;
    tracker->Update_QuestCon();
    if (tracker->Tab_PartyDungeon) tracker->Tab_PartyDungeon->ProgressEffect();
}

void QuestPackets::ReceiveInfinityTowerTimeStart(const SP_INFINITYTOWER_TIME_START& packet) {
    Game().utower_EndTimeStamp = packet.ui32Tower_EndTimeStamp;
    MainScreen()->questTapCon->Update_QuestCon();
}

void QuestPackets::ReceiveInfinityTowerResult(const SP_INFINITYTOWER_RESULT& packet) {
    if (packet.iType == Skipped) {
        ShowReward(packet, "UI.REWARD.SUBJUGATION_TITLE", [] {
            if (const auto tower = Tower()) tower->uICon_InfinityTower_Skip->SkipReward();
        });
    } else if (Game()._FieldObjectManage->GetMyPC()->deadOrAlive == DeadOrAlive::ALIVE) {
        if (IsRewardTold())
            MainScreen()->BSUI_DugeonInfo_->InfinityDungeonClear();
        else if (UICon_Confirm_InfinityTower::KeepsGoing())
            UIManager::instance->Start(ShowWayOn(packet));
        else
            UIManager::instance->Start(ShowAfterTalk(packet));
        MainScreen()->BSUI_DugeonInfo_->InfinityTowerTimeOff();
    }
}

void QuestPackets::ReceiveInfinityTowerSkip(const SP_INFINITYTOWER_SKIP& packet) {
    TellIfRefused(packet.iResult);
}

void QuestPackets::ReceiveInstanceMapTimeDel(const SP_INSTANCEMAP_TIME_DEL&) {
    if (IsOnMap(enum_MapType::TrainingCave)) ShowPart(MainScreen()->Queste_TimeLimit->_Obj_TimeLimit, false);
}

void QuestPackets::ReceiveSuryunInfo(const SP_SURYUN_INFO& packet) {
    const Ref<PlayUIManager> older = Game().PlayUIManager_;
    if (older && older->DungeonUIContainer_) older->DungeonUIContainer_->traningCaveCon->SetTrainingInfo(packet);
}

static const Receives<&QuestPackets::ReceiveInfinityTowerInfo, &QuestPackets::ReceiveInfinityTowerEnter,
                      &QuestPackets::ReceiveInfinityTowerNpcCount, &QuestPackets::ReceiveInfinityTowerTimeStart,
                      &QuestPackets::ReceiveInfinityTowerResult, &QuestPackets::ReceiveInfinityTowerSkip,
                      &QuestPackets::ReceiveInstanceMapTimeDel, &QuestPackets::ReceiveSuryunInfo>
    towersMessages;
