#include "ui/framework/widgets/SimpleTimeLimit.h"

#include "engine/Clock.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "ui/hud/PartOfScreen.h"

COMPONENT(SimpleTimeLimit, Component, FIELDS(Text_TimeLimit, Text_TimeLimitMsg, _Obj_TimeLimit), ACTIONS())

Ref<SimpleTimeLimit> SimpleTimeLimit::OnMainScreen() {
    return PartOfScreen<SimpleTimeLimit>();
}

void SimpleTimeLimit::TimeLimit(uint32_t TimeTic, const std::string& Msg) {
    OffTimeLimit();
    Object().SetActive(true);
    WriteText(Text_TimeLimitMsg, Msg);
    ShowMessage(!Msg.empty());
    ShowPart(_Obj_TimeLimit, true);
    Start(_IE_TimeLimit, IE_TimeLimitStart(TimeTic / 1000.0));
}
void SimpleTimeLimit::ShowMessage(bool on) {
    if (Text_TimeLimitMsg) ShowPart(Text_TimeLimitMsg->Object().Parent(), on); // the message and its background
}
void SimpleTimeLimit::OffTimeLimit() {
    WriteText(Text_TimeLimitMsg, "");
    ShowMessage(false);
    Stop(_IE_TimeLimit);
    _IE_TimeLimit = nullptr;
    ShowPart(_Obj_TimeLimit, false);
}

void SimpleTimeLimit::test_TimeLimit() {
    if (bIsStop)
        OffTimeLimit();
    else
        TimeLimit(TimeTic, StrMsg);
}

static std::string TimeInWords(int left, double whole) {
    constexpr int Minute = 60, Hour = 3600;
    if (whole >= Hour)
        return FormatText(GameMain::GetTranslationFile("UI.SIMPLE.TIME.LIMIT.TYPE1"), left / Hour,
                          left / Minute % Minute);
    if (whole >= Minute)
        return FormatText(GameMain::GetTranslationFile("UI.SIMPLE.TIME.LIMIT.TYPE2"), left / Minute, left % Minute);
    return FormatText(GameMain::GetTranslationFile("UI.SIMPLE.TIME.LIMIT.TYPE3"), left);
}
Routine SimpleTimeLimit::IE_TimeLimitStart(double seconds) {
    const double end = Clock::ExactRealTime() + seconds;
    for (double left = seconds; left > 0; left = end - Clock::ExactRealTime()) {
        WriteText(Text_TimeLimit, TimeInWords(static_cast<int>(left), seconds));
        co_await EndOfFrame();
    }
    OffTimeLimit();
}
