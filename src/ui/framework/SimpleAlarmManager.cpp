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

void SimpleAlarmManager::SetAlarm(const std::string& strAlarm, bool isGood, float intervalT) {
    if (!Game().bsystemmsg) return;
    if (isGood)
        TellGood(strAlarm, RectTransform->Child(0));
    else
        TellBad(strAlarm, intervalT, RectTransform->Child(0));
}
void SimpleAlarmManager::SetBigAlarm(const std::string& strAlarm, bool isGood) {
    if (!Game().bsystemmsg) return;
    if (isGood)
        TellGood(strAlarm, ListItem_SimpleAlarm_Big);
    else
        TellBad(strAlarm, 0, ListItem_SimpleAlarm_Big);
}
void SimpleAlarmManager::SetAllowedAlarm(const std::string& strAlarm) {
    TellGood(strAlarm, RectTransform->Child(0));
}
void SimpleAlarmManager::Hint(const std::string& text) {
    if (Game().bsystemmsg) Tell(text, MessageTone::News, RectTransform->Child(0));
}

void SimpleAlarmManager::HintInField(const std::string& text) {
    if (Game().bsystemmsg) Tell(text, MessageTone::News, RectTransform->Child(0), true);
}

void SimpleAlarmManager::TellGood(const std::string& text, const Ref<SceneObject>& row) {
    Tell(text, SaysNews ? MessageTone::News : MessageTone::Good, row);
}
void SimpleAlarmManager::TellBad(const std::string& text, float intervalT, const Ref<SceneObject>& row) {
    const float now = Clock::RealTime();
    const float* until = dic_SimpleAlarm.Find(text);
    if (until && *until >= now && MessageTurns::StillHolds(text)) return;
    dic_SimpleAlarm.Set(text, now + intervalT);
    Tell(text, MessageTone::Bad, row);
    if (const Ref<PC> own = OwnCharacter())
        Game().SoundEffect("Sound_UI_ErrorMsg", own->Object().Position(), LoudAs::Alarms, SoundFrom::Field);
}

// Called when the turn of the message has come: the row shows the text until it has faded.
static void ShowRow(const Ref<SceneObject>& row, const std::string& text, MessageTone tone) {
    const Ref<Alarm> labels = row->GetComponent<Alarm>();
    if (labels && labels->_Text_TMP) labels->_Text_TMP->Object().SetActive(false);
    if (const auto wait = row->GetComponent<WaitAndFadeOut>()) {
        row->SetActive(true);
        if (const auto animation = row->GetComponent<Animation>()) {
            animation->Rewind();
            animation->Play("SimpleAlarm");
        }
        wait->Set(Animation::Length("SimpleAlarm"), text);
    }
    if (const auto ground = row->GetComponentInChildren<Image>(true))
        ground->SetSpriteName(MessageTurns::GroundOf(tone));
    if (const auto label = labels ? labels->text : row->GetComponentInChildren<Text>(true))
        label->SetColor(MessageTurns::ColourOf(tone));
}
void SimpleAlarmManager::Tell(const std::string& text, MessageTone tone, const Ref<SceneObject>& row, bool canWait) {
    Object().SetActive(true);
    auto kind = tone == MessageTone::News ? MessageTurns::News : MessageTurns::Answer;
    if (canWait) kind = MessageTurns::Hint;
    MessageTurns::Tell({row, text, kind, [=] { ShowRow(row, text, tone); }});
}

void SimpleAlarmManager::BigAlarmOff() {
    MessageTurns::TakeBack(ListItem_SimpleAlarm_Big);
}
