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

void SimpleAlarmManager::SetAlarm(const std::string& strAlarm, bool isGood, float intervalT, bool /*bSoundEff*/,
                                  bool bBig) {
    SetAlarm(true, strAlarm, isGood, intervalT, false, bBig);
}

void SimpleAlarmManager::SetAlarm(bool bCheck_Setting, const std::string& strAlarm, bool isGood, float intervalT,
                                  bool /*bSoundEff*/, bool bBig) {
    if (bCheck_Setting && !Game().bsystemmsg) return;
    if (!isGood) {
        float now = Clock::RealTime();
        const float* until = dic_SimpleAlarm.Find(strAlarm);
        if (until && *until >= now && MessageTurns::StillHolds(strAlarm)) return;
        dic_SimpleAlarm.Set(strAlarm, now + intervalT);
    }
    const MessageTone tone = !isGood ? MessageTone::Bad : SaysNews ? MessageTone::News : MessageTone::Good;
    Tell(strAlarm, tone, bBig ? ListItem_SimpleAlarm_Big : RectTransform->Child(0));
    const Ref<PC> own = isGood ? nullptr : OwnCharacter();
    if (own) Game().SoundEffect("Sound_UI_ErrorMsg", own->Object().Position(), false, false, true, true, true);
}

void SimpleAlarmManager::Hint(const std::string& text) {
    if (Game().bsystemmsg) Tell(text, MessageTone::News, RectTransform->Child(0));
}

// Its turn has come: the row shows the text until it has faded.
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
void SimpleAlarmManager::Tell(const std::string& text, MessageTone tone, const Ref<SceneObject>& row) {
    Object().SetActive(true);
    const auto kind = tone == MessageTone::News ? MessageTurns::News : MessageTurns::Answer;
    MessageTurns::Tell({row, text, kind, [=] { ShowRow(row, text, tone); }});
}

void SimpleAlarmManager::BigAlarmOff() {
    MessageTurns::TakeBack(ListItem_SimpleAlarm_Big);
}
