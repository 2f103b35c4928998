#include "ui/framework/SimpleAlarmManager.h"

#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "ui/framework/widgets/Alarm.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(SimpleAlarmManager, Component, FIELDS(RectTransform, ListItem_SimpleAlarm_Big, SaysNews),
          ACTIONS(BigAlarmOff))

void SimpleAlarmManager::Show(const Ref<SceneObject>& row, const std::string& text, MessageTone tone) {
    constexpr float Stays = 10; // seconds, as long as the clip of content/animations/interface.json
    Object().SetActive(true);
    row->GetComponent<Alarm>()->Show(text, Stays, tone);
    row->SetAsLastSibling();
}
Ref<SceneObject> SimpleAlarmManager::OldestRow() const {
    return RectTransform->Child(0);
}

void SimpleAlarmManager::SetAlarm(const std::string& strAlarm, bool isGood, float intervalT) {
    if (!Game().bsystemmsg) return;
    if (isGood)
        TellGood(strAlarm, OldestRow());
    else
        TellBad(strAlarm, intervalT, OldestRow());
}
void SimpleAlarmManager::SetBigAlarm(const std::string& strAlarm, bool isGood) {
    if (!Game().bsystemmsg) return;
    if (isGood)
        TellGood(strAlarm, ListItem_SimpleAlarm_Big);
    else
        TellBad(strAlarm, 0, ListItem_SimpleAlarm_Big);
}
void SimpleAlarmManager::SetAllowedAlarm(const std::string& strAlarm) {
    TellGood(strAlarm, OldestRow());
}
void SimpleAlarmManager::TellNews(const std::string& text) {
    if (Game().bsystemmsg) Show(OldestRow(), text, MessageTone::News);
}

void SimpleAlarmManager::TellGood(const std::string& text, const Ref<SceneObject>& row) {
    Show(row, text, SaysNews ? MessageTone::News : MessageTone::Good);
}
void SimpleAlarmManager::TellBad(const std::string& text, float intervalT, const Ref<SceneObject>& row) {
    const float now = Clock::RealTime();
    const float* until = dic_SimpleAlarm.Find(text);
    if (until && *until >= now) return;
    dic_SimpleAlarm.Set(text, now + intervalT);
    Show(row, text, MessageTone::Bad);
    if (const Ref<PC> own = OwnCharacter())
        Game().SoundEffect("Sound_UI_ErrorMsg", own->Object().Position(), LoudAs::Alarms, SoundFrom::Field);
}

void SimpleAlarmManager::BigAlarmOff() {
    ListItem_SimpleAlarm_Big->SetActive(false);
}
