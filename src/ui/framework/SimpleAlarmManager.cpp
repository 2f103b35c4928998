#include "ui/framework/SimpleAlarmManager.h"

#include "engine/SceneObject.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "ui/framework/MessageTurns.h"
#include "ui/framework/widgets/Alarm.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(SimpleAlarmManager, Component, FIELDS(RectTransform, ListItem_SimpleAlarm_Big, SaysNews),
          ACTIONS(BigAlarmOff))

static bool Tell(SimpleAlarmManager& manager, const Ref<SceneObject>& row, const std::string& text, MessageTone tone,
                 MessageTurns::Kind kind, bool isRepeated = false) {
    manager.Object().SetActive(true);
    const auto show = [=] { row->GetComponent<Alarm>()->Show(text, Animation::Length(MessageTurns::ToastClip), tone); };
    return MessageTurns::Tell({row, text, kind, show, isRepeated});
}

Ref<SceneObject> SimpleAlarmManager::SmallRow() const {
    return RectTransform->Child(0);
}

void SimpleAlarmManager::SetAlarm(const std::string& strAlarm, bool isGood, float intervalT) {
    if (!Game().bsystemmsg) return;
    if (isGood)
        TellGood(strAlarm, SmallRow());
    else
        TellBad(strAlarm, intervalT, SmallRow());
}
void SimpleAlarmManager::SetBigAlarm(const std::string& strAlarm, bool isGood) {
    if (!Game().bsystemmsg) return;
    if (isGood)
        TellGood(strAlarm, ListItem_SimpleAlarm_Big);
    else
        TellBad(strAlarm, 0, ListItem_SimpleAlarm_Big);
}
void SimpleAlarmManager::SetAllowedAlarm(const std::string& strAlarm) {
    TellGood(strAlarm, SmallRow());
}
void SimpleAlarmManager::TellNews(const std::string& text) {
    if (Game().bsystemmsg) Tell(*this, SmallRow(), text, MessageTone::News, MessageTurns::News);
}

void SimpleAlarmManager::HintInField(const std::string& text) {
    if (Game().bsystemmsg) Tell(*this, SmallRow(), text, MessageTone::News, MessageTurns::Hint);
}

void SimpleAlarmManager::TellGood(const std::string& text, const Ref<SceneObject>& row) {
    if (SaysNews)
        Tell(*this, row, text, MessageTone::News, MessageTurns::News);
    else
        Tell(*this, row, text, MessageTone::Good, MessageTurns::Answer);
}
void SimpleAlarmManager::TellBad(const std::string& text, float intervalT, const Ref<SceneObject>& row) {
    const float now = Clock::RealTime();
    const float* until = dic_SimpleAlarm.Find(text);
    const bool isRepeated = until && *until >= now;
    if (!Tell(*this, row, text, MessageTone::Bad, MessageTurns::Answer, isRepeated)) return;
    dic_SimpleAlarm.Set(text, now + intervalT);
    if (const Ref<PC> own = OwnCharacter())
        Game().SoundEffect("Sound_UI_ErrorMsg", own->Object().Position(), LoudAs::Alarms, SoundFrom::Field);
}

void SimpleAlarmManager::BigAlarmOff() {
    MessageTurns::TakeBack(ListItem_SimpleAlarm_Big);
}
