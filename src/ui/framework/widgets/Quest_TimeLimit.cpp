#include "ui/framework/widgets/Quest_TimeLimit.h"

#include "engine/ui/Text.h"
#include "ui/framework/ClockText.h"

COMPONENT(Quest_TimeLimit, TimeLimitPanel, FIELDS(_Obj_Button, _Obj_Help, _Text_Button, Text_EscapeMsg),
          ACTIONS(OnClick))

void Quest_TimeLimit::TimeLimit(bool IsStop, int TimeTic, const std::string& Msg) {
    if (IsStop || IsCounting()) OffTimeLimit();
    if (IsStop) return;
    ActiveQuestHelp();
    Show(TimeTic / 1000.0, Msg);
}

void Quest_TimeLimit::OffTimeLimit() {
    Hide();
    ActiveQuestHelp();
}

std::string Quest_TimeLimit::TimeText(double left) {
    return MinutesAndSeconds(left);
}

void Quest_TimeLimit::SetButton(const std::string& Button_Name, const std::string& Msg) {
    _Text_Button->SetText(Button_Name);
    _Obj_Button->SetActive(true);
    Text_EscapeMsg->SetText(Msg);
    Text_EscapeMsg->Object().SetActive(Msg.empty());
}

void Quest_TimeLimit::OnOffButton(bool IsOn, const std::string& Msg) {
    _Obj_Button->SetActive(IsOn);
    if (Text_EscapeMsg) Text_EscapeMsg->Object().SetActive(IsOn && Msg.empty());
}

int Quest_TimeLimit::AddButtonLisner(const std::string& Key, Dele_OnClickButton dele_OnClickButton) {
    if (DicEvent.Contains(Key)) return 1;
    DicEvent.Add(Key, std::move(dele_OnClickButton));
    return 0;
}

int Quest_TimeLimit::RemoveLisner(const std::string& Key) {
    return DicEvent.Remove(Key) ? 0 : 1;
}

void Quest_TimeLimit::OnClick() {
    for (const Dele_OnClickButton& listener : DicEvent.Values()) // listeners may remove themselves
        if (listener) Guarded("click listener", listener);
}

void Quest_TimeLimit::Clear_On_MapLoad() {
    OffTimeLimit();
    OnOffButton(false, "");
    DicEvent.Clear();
}

void Quest_TimeLimit::ActiveQuestHelp() {
    if (_Obj_Help) _Obj_Help->SetActive(false);
}
