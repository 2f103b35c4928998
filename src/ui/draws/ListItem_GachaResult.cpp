/*
 * Shows one result of a draw as a card whose state runs from CLOSE through OPENING to OPEN.
 * SetInfo stores the type and result and lays the card down, so it has to run before the rest,
 * which reads them. Click or a call to Open starts an opening clip chosen by grade, and a routine
 * sets OPEN once that clip has ended. In between, SetGrade swaps the back for the face.
 */
#include "ui/draws/ListItem_GachaResult.h"

#include "engine/ClassInfo.h"
#include "engine/Random.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "map/SmallEffects.h"
#include "ui/draws/Drawn.h"
#include "ui/draws/GachaResultCon.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/framework/UIManager.h"

COMPONENT(ListItem_GachaResult, Component,
          FIELDS(_CloseImage, _IconImage, _NameImageBasic, _NameText, _ContentsObject, _GradeEffect, _GradeObjects,
                 _Manage_Shake_Object),
          ACTIONS(Click, SetGrade, EffectActive))

void ListItem_GachaResult::Created() {
    _Animation = Object().AddComponent<Animation>(); // the animation's clips call functions of this card
}

int ListItem_GachaResult::GetGrade() const {
    return Drawn::GradeOf(_GachaType, _Result);
}
void ListItem_GachaResult::SetInfo(const Ref<GachaResultCon>& panel, GachaType Type, int iResult) {
    _GachaResultCon = panel;
    _GachaType = Type;
    _Result = iResult;
    _State = STATE::CLOSE;
    const int grade = GetGrade();
    _Animation->Play(grade >= Drawn::Great ? "GachaListItemResult_Close_Up" : "GachaListItemResult_Close");
    // The card may be laid down again for another result, so the routine of the former one ends
    // before the new grade decides whether the card shakes.
    Stop(shaking);
    if (grade >= Drawn::Great) Start(shaking, ContentsShakeCoroutine());
    // SetGrade shows an effect and changes the scale; both are put back here, or a card used again
    // would keep them.
    for (const auto& effect : _GradeEffect) ShowPart(effect, false);
    PaintInGrade(_NameText, grade);
    _ContentsObject->SetLocalScale(Vector3::One);
    ShowPart(_CloseImage, true);
    SetData();
    ShowFace(false);
}
// The face is hidden until the card turns: otherwise it would shine through the back while the card appears.
void ListItem_GachaResult::ShowFace(bool on) {
    const int grade = GetGrade();
    const bool isCreature = _GachaType == GachaType::SUHO || _GachaType == GachaType::TRANSFORM;
    constexpr int MarkOfCreatureWithoutGrade = 6; // the mark after those of the grades
    // The marks begin with grade 1, so grade 3 shows index 2. Grade 0 gives -1, which matches no
    // mark, except for SUHO and TRANSFORM, where it gives 6.
    const int mark = isCreature && grade == 0 ? MarkOfCreatureWithoutGrade : grade - 1;
    for (int i = 0; i < _GradeObjects.Count(); ++i) ShowPart(_GradeObjects[i], on && i == mark);
    ShowPart(_IconImage, on);
    ShowPart(_NameText, on);
    ShowPart(_NameImageBasic, on);
}
void ListItem_GachaResult::SetData() {
    const std::optional<Drawn> drawn = Drawn::Of(_GachaType, _Result);
    if (!drawn) return;
    _IconImage->SetSprite(UIManager::instance->GetSprite(drawn->Icon, drawn->Atlas));
    RectTransform& icon = *_IconImage->Object().Rectangle();
    icon.SetMeasuredSize(drawn->Size);
    icon.SetAnchoredPosition({0, drawn->Up});
    icon.Object().SetLocalScale(Vector3::One * drawn->Scale);
    _NameText->SetText(drawn->Name);
}
Routine ListItem_GachaResult::ContentsShakeCoroutine() {
    // The loop has no end of its own: Open and SetInfo stop it through the handle. The pause is
    // drawn anew each time, so several great cards don't shake in step.
    while (true) {
        co_await Seconds(Random::Range(3.5f, 8.0f));
        co_await NextFrame();
        _Manage_Shake_Object->Shake_Index_AsSettingTime(0);
    }
}

void ListItem_GachaResult::Click() {
    if (IsClose()) Open(false);
    // While the clip plays, the card is neither closed nor open, so further clicks do nothing.
    // Result 0 is never shown large.
    if (IsOpen() && _Result != 0) _GachaResultCon->_UICon_Gacha->ShowLarge(_GachaType, _Result);
}
static const char* ClipOfOpening(int grade) {
    // The comparison is strict: Great itself doesn't get the high clip, although it shakes and
    // glitters like the grades above it.
    if (grade > Drawn::Great) return "GachaListItemResultOpen_High";
    return grade >= Drawn::Good ? "GachaListItemResultOpen_Middle" : "GachaListItemResultOpen_Normal";
}
void ListItem_GachaResult::Open(bool AllOpen) {
    _State = STATE::OPENING;
    Stop(shaking);
    _Manage_Shake_Object->StopAllShake();
    if (AllOpen)
        Game().SoundEffect_Deley("Sound_Gacha_Reward_Final", 0.5f);
    else
        Game().SoundEffect("Sound_Gacha_Reward");
    _Animation->Play(ClipOfOpening(GetGrade()));
    Start(OpenCroutine());
}
Routine ListItem_GachaResult::OpenCroutine() {
    while (_Animation->IsPlaying()) co_await NextFrame();
    _State = STATE::OPEN;
}
void ListItem_GachaResult::SetGrade() {
    // The card turns around its vertical axis: it gets narrow with the back, and wide again with the face.
    _ContentsObject->SetLocalScale({0.05f, 1, 1});
    Tween::ScaleTo(_ContentsObject, 1, 0.2f);
    // Back and face change places while the card is at a twentieth of its width, where the swap is
    // hardly seen.
    ShowPart(_CloseImage, false);
    const int grade = GetGrade();
    if (const int place = grade - Drawn::FirstWithEffect; _GradeEffect.Has(place)) ShowPart(_GradeEffect[place], true);
    ShowFace(true);
    if (grade < Drawn::Great) return;
    Ref<ListItem_GachaResult> self = this;
    // The widening takes 0.2 seconds, so the glitter follows 0.2 seconds after it. The card may be
    // gone by then, which is why the reference is tested again.
    Tween::Wait(0.4f, self).OnEnd([self] {
        if (self) self->EffectActive();
    });
}
void ListItem_GachaResult::EffectActive() {
    Game().OutPoolEffect_UI("UI_EFF_GachaResultText", &_NameText->Object());
}
