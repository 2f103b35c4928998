/*
 * Keeps a panel of buttons up to date and sends the player's choice to the server. The helpers at
 * the top work out whether an awakening can begin or end, from the times held by the game and the
 * state of the own character. The covers and the check of a click both rest on CanBegin, so they
 * agree. OnClick only sends a request; the sound, the clip and the delayed closing wait for
 * OnAwakeSuccess. Open draws everything once, and FixedStep then keeps it fresh.
 */
#include "ui/growth/awakening/BaseScreenCon_Awake.h"

#include "art/AwakeningLooks.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/records/AppliedStates.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_AwakeTrans.h"
#include "ui/framework/CoolDown.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowRules.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(BaseScreenCon_Awake, Component, FIELDS(animation, _Image_Cool, _Text_RemainTime, _Go_ActiveEff, i32Debug),
          ACTIONS(OnClick))

namespace {
void Sound(const char* clip) {
    Game().SoundEffect(clip);
}
// How long the player can still use this awakening. Null if he doesn't have it, or if the server hasn't told yet.
str_AwakeRemainTime* TimeOf(int awakening) {
    // An entry whose maximum is 0 counts as none, so callers have to test just the pointer.
    str_AwakeRemainTime* time = Game().Dic_Awakening_RemainTime.Find(awakening);
    return time && time->_i32Second_MaxUseAbleSecond != 0 ? time : nullptr;
}
bool HasTimeLeft(int awakening) {
    const str_AwakeRemainTime* time = TimeOf(awakening);
    return time && time->_i32RemainSecond != 0;
}
int64_t SecondsUntilNext() { // after any awakening has begun, the player has to wait before he can choose another
    return CountDown::SecondsUntil(Game().fRealTimeStamp_AwakeCool);
}
bool CanBegin(int awakening) {
    return HasTimeLeft(awakening) && SecondsUntilNext() <= 0;
}
bool CanEnd() {
    const Ref<PC> own = OwnCharacter();
    return own && own->transformInfo->i32AwakeTransIndex != 0;
}
} // namespace

// --- Opening and closing

void BaseScreenCon_Awake::ClickIcon() {
    // Comes before the server's rule, so that an open panel can still be closed after the server
    // has hidden the feature.
    if (Object().ActiveSelf()) return Close();
    if (IsHiddenByServer(enum_UI_HIDE::Awake_Active)) return;
    Open();
    // Holds back only the sound, as the panel is open by now. A silent opening doesn't renew the
    // time, so quick clicks can't prolong the silence.
    if (Clock::RealTime() <= f_On_OpenSound_LastPlayTime + f_On_OpenSound_CoolTime) return;
    f_On_OpenSound_LastPlayTime = Clock::RealTime();
    Sound("Awake_Touch");
}
void BaseScreenCon_Awake::Open() {
    Object().SetActive(true);
    SetUI_RemainTime();
    SetUI_RemainCoolTime();
    SetCurSelectJobEff();
    // A Close that OnAwakeSuccess has scheduled would otherwise shut the panel that has just been
    // opened.
    CancelDelayed("Close");
}
void BaseScreenCon_Awake::Close() {
    CancelDelayed("Close");
    Object().SetActive(false);
}

// --- Times

void BaseScreenCon_Awake::FixedStep() {
    SetUI_RemainCoolTime();
    // The covers follow the wait at each step, but the texts show whole seconds, so one second
    // between two writings is enough.
    if (Clock::RealTime() - LastUpdateTime >= 1) SetUI_RemainTime();
}
void BaseScreenCon_Awake::SetUI_RemainTime() {
    for (int i = 1; i < _Text_RemainTime.Count(); ++i) {
        str_AwakeRemainTime* time = TimeOf(i);
        // The debug value is tested by bits: with 2, the awakenings 2 and 3 are logged, but 1
        // isn't.
        const int64_t left = time ? CountDown::SecondsUntil(time->GetRealEndTimeStamp((i32Debug & i) != 0)) : 0;
        CountDown::Write(_Text_RemainTime[i], left, time ? TimeLeftText(left, TimeForm::Clock) : NoneText);
    }
    LastUpdateTime = Clock::RealTime();
}
void BaseScreenCon_Awake::SetUI_RemainCoolTime() {
    const auto left = static_cast<float>(SecondsUntilNext());
    const auto whole = static_cast<float>(TextDataHolder::GetTextData_Define()._i32_Awake_Common_CoolTime);
    for (int i = 0; i < _Image_Cool.Count(); ++i) {
        ShowPart(_Image_Cool[i], i == 0 ? !CanEnd() : !CanBegin(i));
        // Without time left, part and whole are both 1, which means a full cover. Otherwise the
        // cover follows the wait: 15 seconds left of 60 give a quarter.
        FillCover(_Image_Cool[i], HasTimeLeft(i) ? left : 1, HasTimeLeft(i) ? whole : 1);
    }
}

// --- Awakening

void BaseScreenCon_Awake::OnClick(int i) {
    if (ClickCondition_Check(i)) Game().networkMain->Awakening(i);
}
bool BaseScreenCon_Awake::ClickCondition_Check(int _i32SelectIndex) {
    // Ending needs neither time left nor the end of the wait, so button 0 passes at once.
    if (_i32SelectIndex == 0 || CanBegin(_i32SelectIndex)) return true;
    // With an entry, either its time is used up or the wait isn't over; without one, there is
    // nothing to use.
    ToastWords(TimeOf(_i32SelectIndex) ? "UI.BASESCREEN.AWAKE.ERROR.2" : "UI.BASESCREEN.AWAKE.ERROR.1");
    return false;
}

void BaseScreenCon_Awake::OnAwakeSuccess(int awakening) {
    const AwakeningLook* look = LookOfAwakening(awakening);
    // Without a look there is no clip to play, but the sound and the closing follow all the same.
    if (animation && look) animation->Play(look->Clip);
    Sound(awakening != 0 ? "Awake_Awakeing_Success" : "Awake_Awakeing_Not");
    // If two answers come quickly, only one Close remains, counted from the later answer.
    CancelDelayed("Close");
    After("Close", SelectAnimTime, [this] { Close(); });
}

void BaseScreenCon_Awake::SetCurSelectJobEff() {
    const Ref<PC> own = OwnCharacter();
    const auto* look = own && own->transformInfo
                           ? TextDataHolder::GetTextData_AwakeTrans().m_dicTextData_AwakeTrans.Get(
                                 own->transformInfo->i32AwakeTransIndex)
                           : nullptr;
    const int inUse = look ? look->_i32HighGroup : 0; // awakenings count from 1
    // With inUse 0 no entry matches, so all go dark; with 2, entry 1 is lit.
    for (int i = 0; i < _Go_ActiveEff.Count(); ++i) ShowPart(_Go_ActiveEff[i], i + 1 == inUse);
}
