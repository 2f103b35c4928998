/*
 * Drives the cave panel in both directions: server answers and game news update it, and its
 * buttons send requests back once the player has confirmed. SetTrainingTry stores the floor and,
 * on entering, has the screen react to the map; from then on Step keeps the time current and
 * SetText the goal count and buttons. The counts and the end time stay in the shared game state,
 * so the panel itself holds only the floor and the seconds last written. That floor also decides
 * which table rows supply the price, the reward and the existence of a next floor.
 */
#include "ui/older/dungeons/TrainingCaveUI.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/Growth.h"
#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/OlderWindows.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TrainingCaveTable.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/OlderRewardDialogs.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/screen/LeftTabUIContainer.h"
#include "ui/older/screen/MainUIContainer.h"
#include "world/auto/AutoPlay.h"

COMPONENT(TrainingCaveUI, Component,
          FIELDS(TrainingText, TrainingTimeText, OutButton, RetryButton, NextButton, ClearObject),
          ACTIONS(OutButtonClick, RetryButtonClick, NextButtonClick))

namespace {
// A list that is returned has at least one row, so callers may read the first without checking. A
// floor that is missing from the table and one with an empty list both give null.
const List<_TextData_TraningCaveInfo*>* RowsOf(int floor) {
    const auto* rows = TextDataHolder::GetTextData_TraningCaveInfo().m_dicTraningCaveFloor.Find(floor);
    return rows && !rows->Empty() ? rows : nullptr;
}
} // namespace

Ref<TrainingCaveUI> TrainingCaveUI::OfScreen() {
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    return older && older->MainUIContainer_ ? older->MainUIContainer_->trainingCaveUI : nullptr;
}
// A hidden panel is skipped without loss, because Enabled calls SetText when it is shown again.
static const bool caveFollowsGoals = News::Hears(Refresh::Goals, [] {
    if (const auto cave = TrainingCaveUI::OfScreen(); IsShown(cave)) cave->SetText();
});

void TrainingCaveUI::Enabled() {
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    if (root && root->LeftTabUIContainer_) root->LeftTabUIContainer_->SetHide();
    ShowPart(OutButton, true);
    SetText();
    const Ref<BaseScreenUI> screen = MainScreen();
    if (screen && !AutoPlay::IsOn()) screen->ClickAuto(true);
}
// Enabled brings back only OutButton directly; the other two return through SetText, and only if
// the floor counts as cleared.
void TrainingCaveUI::Disabled() {
    ShowPart(OutButton, false);
    ShowPart(RetryButton, false);
    ShowPart(NextButton, false);
}
void TrainingCaveUI::Step() {
    // Compares whole seconds, so the text is written only when its number changes. SecondsLeft is
    // never negative, so the initial -1 in shownSeconds cannot match and forces a first write.
    if (SecondsLeft() != shownSeconds) SetTime();
}

void TrainingCaveUI::SetFloor(int floor) {
    Object().SetActive(false); // until the map is loaded
    CaveFloor = floor;
}
void TrainingCaveUI::SetTrainingTry(const SP_SURYUN_TRY& answer) {
    using namespace CaveNews;
    switch (answer.iType) {
    case Entered:
        // The new floor must be stored before the panel comes back, since SetText uses it to
        // decide whether a next floor exists.
        SetFloor(answer.iFloor);
        SetTime();
        // The next floor is on the same map, so nothing else would show the panel again.
        if (Game().isOlderScreen && IsOnMap(enum_MapType::TrainingCave)) Game().PlayUIManager_->MapEntered();
        return;
    case Cleared: {
        const PlayUIManager& root = *Game().PlayUIManager_;
        const auto* rows = RowsOf(CaveFloor);
        if (IsShown(Ref(this)) && root.ConfirmManager_RewardItem_ && rows) // otherwise the newer screen shows it
            root.ConfirmManager_RewardItem_->SetTraningReward(rows->First()->iCave_Index);
        // Stands outside the condition above, so the effect is shown even when the panel is hidden
        // or the floor has no rows.
        return ShowPart(root.CelebrateEffCon, true);
    }
    default: break; // how many monsters have fallen is told by Refresh::Goals
    }
}

int TrainingCaveUI::SecondsLeft() const {
    // An end time that has passed gives a negative difference, which is raised to 0: with the end
    // at 1000 and the clock at 1010, -10 becomes 0.
    return std::max(static_cast<int>(Game().utower_EndTimeStamp - Game().GetTImestampNowRealTime()), 0);
}
void TrainingCaveUI::SetTime() {
    constexpr int Minute = 60;
    shownSeconds = SecondsLeft();
    CountDown::Write(TrainingTimeText, shownSeconds,
                     Words("TrainingCaveUI.SetTime.131.24") + TimeLeftText(shownSeconds, TimeForm::InWords), Minute);
}
void TrainingCaveUI::SetText() {
    // The state keeps the cave's floor like one of the infinite tower.
    const int CurrentCount = Game().icur_TargetCount, MaxCount = Game().imax_TargetCount;
    // Without the test for MaxCount, a goal of 0 out of 0 would count as cleared. With a goal of
    // 30, a count of 29 is not cleared and 30 is.
    const bool isCleared = MaxCount > 0 && CurrentCount >= MaxCount;
    const std::string task = Words("TrainingCaveUI.SetText.153.24"); // this text ends with an opening bracket
    WriteText(TrainingText, task + GoalCountText(CurrentCount, MaxCount, OutOf::Tight) + ")");
    ShowPart(ClearObject, isCleared);
    ShowPart(RetryButton, isCleared);
    // On the last floor of the table RowsOf gives null for the following one, so only the retry
    // button appears.
    ShowPart(NextButton, isCleared && RowsOf(CaveFloor + 1));
}

void TrainingCaveUI::OutButtonClick() {
    // The floor is copied at the click, so the answer concerns that floor even if CaveFloor
    // changes while the question is open.
    OlderQuestion(Words("TrainingCaveUI.OutButtonClick.167.70"), [floor = CaveFloor](bool confirm) {
        if (confirm) Game().networkMain->SendTrainingTry(CaveAction::Leave, floor);
    });
}
// Shared by both buttons. The price comes from the first row of the floor to be played, and a
// floor without rows opens no dialog. Floor and type are copied into the callback, so nothing is
// sent until the player agrees.
void TrainingCaveUI::AskForFloor(int floor, int type, const std::string& question, const std::string& price) {
    const auto* rows = RowsOf(floor);
    if (!rows) return;
    OlderDialog().SetConfirm_Cost2(
        question, {.Kind = CostType::Dangun, .strCostT = price, .cost = (*rows)[0]->iCost},
        [floor, type](bool confirm) {
            if (confirm) Game().networkMain->SendTrainingTry(type, floor);
        },
        UsualWords);
}
void TrainingCaveUI::RetryButtonClick() {
    AskForFloor(CaveFloor, CaveAction::SameFloor,
                Words("TrainingCaveUI.RetryButtonClick.186.77") + "\n" + Words("UI.TRAINING_DUNGEON.REWARD_AGAIN"),
                Words("TrainingCaveUI.RetryButtonClick.186.114"));
}
void TrainingCaveUI::NextButtonClick() {
    // The request names the floor to enter, not the one just played: from floor 4 this sends 5,
    // while RetryButtonClick sends 4.
    AskForFloor(CaveFloor + 1, CaveAction::NextFloor, Words("TrainingCaveUI.NextButtonClick.205.77"),
                Words("TrainingCaveUI.NextButtonClick.205.113"));
}
