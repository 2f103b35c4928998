#include "ui/framework/SimpleAlarmManager.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "ui/framework/MessageTurns.h"
#include "ui/framework/widgets/Alarm.h"
#include "ui/framework/widgets/WaitAndFadeOut.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(SimpleAlarmManager, Component, FIELDS(RectTransform, ListItem_SimpleAlarm_Big, SaysNews),
          ACTIONS(BigAlarmOff))

// Called when the turn of the message has come: the row shows the text until it has faded.
static void ShowRow(const Ref<SceneObject>& row, const std::string& text, MessageTone tone) {
    const Ref<Alarm> labels = row->GetComponent<Alarm>();
    if (const auto wait = row->GetComponent<WaitAndFadeOut>()) {
        row->SetActive(true);
        if (const auto animation = row->GetComponent<Animation>()) {
            animation->Rewind();
            animation->Play(MessageTurns::ToastClip);
        }
        wait->Set(Animation::Length(MessageTurns::ToastClip), text);
    }
    if (const auto ground = row->GetComponentInChildren<Image>(true))
        ground->SetSpriteName(MessageTurns::GroundOf(tone));
    if (const auto label = labels ? labels->text : row->GetComponentInChildren<Text>(true))
        label->SetColor(MessageTurns::ColourOf(tone));
}

static bool Tell(SimpleAlarmManager& manager, const Ref<SceneObject>& row, const std::string& text, MessageTone tone,
                 MessageTurns::Kind kind, bool isRepeated = false) {
    manager.Object().SetActive(true);
    return MessageTurns::Tell({row, text, kind, [=] { ShowRow(row, text, tone); }, isRepeated});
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
