#include "ui/growth/training/BSUI_TrainingInfo.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "ui/growth/training/TrainingCentres.h"

COMPONENT(BSUI_TrainingInfo, Component, FIELDS(TrainingCon, Text_Time), ACTIONS(ClickTimeTrainingOut))

void BSUI_TrainingInfo::MapCheck() {
    ShowPart(TrainingCon, false);
    const auto map = Game().mapManage->GetMapInfo(Game().MyMapIndex);
    if (!map || map->MapType != enum_MapType::Normal) return;
    ShowPart(TrainingCon, true);
    Text_Time->SetColor(Color::White);
    remaining.Start(*this, Game().trainingEndTempStamp, [this](int64_t left) {
        if (left == 0) return TimeOff();
        Text_Time->SetText(DurationText(left));
    });
}

void BSUI_TrainingInfo::TimeOff() {
    remaining.Stop();
    Text_Time->SetText("-");
    Text_Time->SetColor({1, 0, 0, 1});
    ShowPart(TrainingCon, false);
}

void BSUI_TrainingInfo::ClickTimeTrainingOut() {
    TrainingCentres::Confirm(Words("UI.TRAINING.ENTER.MSG5"), {this, &BSUI_TrainingInfo::TimeTrainingOut});
}
void BSUI_TrainingInfo::TimeTrainingOut() {
    constexpr int Leave = 2;
    remaining.Stop();
    Requests::Ask(
        *this, [] { Game().networkMain->Training(Leave, Game().trainingMapIndex, 0, 0); },
        [this](RequestEnd how) {
            if (how != RequestEnd::Answered) MapCheck(); // it goes on
        });
}
