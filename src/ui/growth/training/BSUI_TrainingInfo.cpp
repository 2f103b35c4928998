/*
 * Shows the remaining training time from two pieces of state, the flag isTraining and one
 * countdown. Begin sets the flag, and MapCheck starts the countdown from it. The panel goes away
 * when the countdown reaches zero, through TimeOff. Leaving early runs from ClickTimeTrainingOut
 * through a question to TimeTrainingOut.
 */
#include "ui/growth/training/BSUI_TrainingInfo.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/EnumNames.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/Maps.h"
#include "requests/NetworkMain.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/LeavingFor.h"
#include "ui/hud/BaseScreenUI.h"

COMPONENT(BSUI_TrainingInfo, Component, FIELDS(TrainingCon, Text_Time), ACTIONS(ClickTimeTrainingOut))

static void LogPlace() {
    const auto map = Game().mapManage->GetMapInfo(Game().MyMapIndex);
    if (!map) return;
    Log::Info("BSUI_TrainingInfo MapTypeCheck {}{}", map->MapType == enum_MapType::Normal, EnumName(map->MapType));
    Log::Info("BSUI_TrainingInfo CheckOnTraningTile {}", Game().CheckOnTraningTile());
}
void BSUI_TrainingInfo::Begin() {
    LogPlace();
    isTraining = true;
    if (const auto panel = OnScreen(&BaseScreenUI::BSUI_DugeonInfo_)) panel->MapCheck();
}
void BSUI_TrainingInfo::MapCheck() {
    ShowPart(TrainingCon, isTraining);
    if (!isTraining) return;
    // Start takes the moment of the end, not a duration, so calling MapCheck again resumes with
    // the right time left.
    remaining.Start(*this, Game().trainingEndTempStamp, [this](int64_t left) {
        if (left == 0) return TimeOff();
        BSUI_DugeonInfo::WriteTime(Text_Time, left);
    });
}

void BSUI_TrainingInfo::TimeOff() {
    // Cleared so that a later MapCheck hides the panel instead of starting a countdown that is
    // already over.
    isTraining = false;
    remaining.Stop();
    BSUI_DugeonInfo::Dash(Text_Time);
    ShowPart(TrainingCon, false);
}

void BSUI_TrainingInfo::ClickTimeTrainingOut() {
    LeavingFor::AskWhether({.Content = Words("UI.TRAINING.ENTER.MSG5")}, {this, OnYes([this] { TimeTrainingOut(); })});
}
void BSUI_TrainingInfo::TimeTrainingOut() {
    // Stopped before the request, so TimeOff can't run while the answer is awaited. isTraining
    // stays true, which lets MapCheck start the countdown again.
    remaining.Stop();
    Requests::Ask(
        *this, [] { Game().networkMain->Training(TrainingAction::Leave, Game().trainingMapIndex); },
        [this](RequestEnd how) {
            if (how != RequestEnd::Answered) MapCheck(); // the training goes on, and so does the countdown
        });
}
