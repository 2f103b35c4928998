#include "ui/framework/SimpleAlarmManager.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/Alarm.h"
#include "ui/framework/widgets/WaitAndFadeOut.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(SimpleAlarmManager, Component, FIELDS(RectTransform, ListItem_SimpleAlarm_Big), ACTIONS(BigAlarmOff))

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
        if (until && *until >= now) return;
        dic_SimpleAlarm.Set(strAlarm, now + intervalT);
    }
    Object().SetActive(true);
    Ref<SceneObject> row = bBig ? ListItem_SimpleAlarm_Big : RectTransform->Child(0);
    Ref<Alarm> labels = row->GetComponent<Alarm>();
    if (labels && labels->_Text_TMP) labels->_Text_TMP->Object().SetActive(false);
    if (auto wait = row->GetComponent<WaitAndFadeOut>()) {
        row->SetActive(true);
        if (auto animation = row->GetComponent<Animation>()) {
            animation->Rewind();
            animation->Play("SimpleAlarm");
        }
        row->SetAsLastSibling();                               // the next message takes the row of the oldest one
        wait->Set(Animation::Length("SimpleAlarm"), strAlarm); // faded by then, it leaves no gap
    }
    Color color = isGood ? Color{0.02f, 1, 0.11f, 1} : Color{1, 0.02f, 0.02f, 1};
    if (Ref<Text> label = labels ? labels->text : row->GetComponentInChildren<Text>(true)) label->SetColor(color);
    const Ref<PC> own = isGood ? nullptr : OwnCharacter();
    if (own) Game().SoundEffect("Sound_UI_ErrorMsg", own->Object().Position(), false, false, true, true, true);
}

void SimpleAlarmManager::BigAlarmOff() {
    if (auto wait = ListItem_SimpleAlarm_Big->GetComponent<WaitAndFadeOut>()) wait->Set(0, "");
}
