#include "ui/hud/NoticeAlarmManager.h"

#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "protocol/enums/Social.h"
#include "ui/framework/widgets/AlarmTextRolling.h"
#include "ui/older/chat/ChattingUIContainer.h"
#include "ui/older/screen/ScheduleAndPushCon.h"

COMPONENT(NoticeAlarmManager, Component, FIELDS(Plate, Text_Notice, Heading, Text_Heading, CelebrateEff), ACTIONS())

void NoticeAlarmManager::SetAlarm(const GameScreen::Banner& banner) {
    ScheduleAndPushCon::SetSchedule(banner.Text);
    SetHeading(banner.Heading);
    Object().SetActive(true);
    if (CelebrateEff) {
        CelebrateEff->SetActive(false); // off and on again, so that the effect starts from its beginning
        CelebrateEff->SetActive(banner.IsCelebrated);
    }
    if (!Object().ActiveInHierarchy()) return;
    Stop(corRoutine);
    Start(corRoutine, Tell(banner));
}

void NoticeAlarmManager::SetHeading(const std::string& heading) {
    WriteText(Text_Heading, heading);
    ShowPart(Heading, !heading.empty());
    constexpr float Edge = 26, BesideHeading = 156;
    RectTransform& line = *Plate->GetComponentInChildren<AlarmTextRolling>(true)->Object().Rectangle();
    line.SetOffsetMin({heading.empty() ? Edge : BesideHeading, line.OffsetMin().Y});
}

Routine NoticeAlarmManager::Tell(GameScreen::Banner notice) {
    const List<std::string> pieces = Split(notice.Text, "|");
    for (int i = 0; i < pieces.Count(); ++i) {
        if (!notice.strSound.empty()) Game().SoundEffect(notice.strSound);
        Text_Notice->SetText(pieces[i]);
        // Only the older chat keeps what was shown here. What the newer one shall have, such as a notice of the
        // operators, comes as a line of its own (TellInChat.h).
        ChattingUIContainer::ChatDataAdd(enum_Chat::System, pieces[i], "", 0);
        co_await Seconds(i + 1 == pieces.Count() ? notice.fWaitL : notice.fWait);
        // A long notice scrolls through the line, and stays until its end has been seen.
        constexpr float Often = 0.1f, Longest = 20;
        const Ref<AlarmTextRolling> line = Plate->GetComponentInChildren<AlarmTextRolling>(true);
        for (float more = 0; more < Longest && line && line->IsActiveAndEnabled() && !line->WasRead(); more += Often)
            co_await Seconds(Often);
    }
    Object().SetActive(false);
}

void NoticeAlarmManager::SceneMove() {
    Stop(corRoutine);
    Object().SetActive(false);
}
