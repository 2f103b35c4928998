#include "ui/framework/widgets/SimpleTimeLimit.h"

#include "engine/Clock.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "ui/hud/BaseScreenUI.h"

COMPONENT(SimpleTimeLimit, Component, FIELDS(Text_TimeLimit, Text_TimeLimitMsg, _Obj_TimeLimit), ACTIONS())

Ref<SimpleTimeLimit> SimpleTimeLimit::OnMainScreen() {
    const Ref<BaseScreenUI> screen = MainScreen();
    return screen ? screen->Object().GetComponentInChildren<SimpleTimeLimit>(true) : nullptr;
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
    if (Text_TimeLimitMsg) ShowPart(Text_TimeLimitMsg->Object().Parent(), on); // with its ground
}
void SimpleTimeLimit::OffTimeLimit() {
    WriteText(Text_TimeLimitMsg, "");
    ShowMessage(false);
    Stop(_IE_TimeLimit);
    _IE_TimeLimit = nullptr;
    ShowPart(_Obj_TimeLimit, false);
}

Routine SimpleTimeLimit::IE_TimeLimitStart(double seconds) {
    constexpr int Minute = 60, Hour = 3600;
    const double end = Clock::ExactRealTime() + seconds;
    const char* form = seconds >= Hour     ? "UI.SIMPLE.TIME.LIMIT.TYPE1"
                       : seconds >= Minute ? "UI.SIMPLE.TIME.LIMIT.TYPE2"
                                           : "UI.SIMPLE.TIME.LIMIT.TYPE3";
    for (double left = seconds; left > 0; left = end - Clock::ExactRealTime()) {
        const int whole = static_cast<int>(left);
        const std::string text = GameMain::GetTranslationFile(form);
        WriteText(Text_TimeLimit, seconds >= Hour     ? FormatText(text, whole / Hour, whole / Minute % Minute)
                                  : seconds >= Minute ? FormatText(text, whole / Minute, whole % Minute)
                                                      : FormatText(text, whole));
        co_await EndOfFrame();
    }
    OffTimeLimit();
}
