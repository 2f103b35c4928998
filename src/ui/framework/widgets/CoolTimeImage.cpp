/*
 * Shows a cool-down from two stored numbers, its end and its whole length. SetCoolTime stores them
 * and starts a routine that redraws the cover and the number each frame until the end has passed.
 * Hiding the object stops the routine but keeps the numbers, so Enabled can hand them to
 * SetCoolTime again and the picture continues at the right place. All drawing goes through Show.
 */
#include "ui/framework/widgets/CoolTimeImage.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/TimeTexts.h"
#include "ui/framework/CoolDown.h"

COMPONENT(CoolTimeImage, Component, FIELDS(_CoolImage, _Text_Cool, IsBar, IsRound), ACTIONS())

void CoolTimeImage::Created() {
    constexpr Color Gold{0.945f, 0.78f, 0.494f};
    if (!_CoolImage) return;
    if (IsBar) {
        _CoolImage->SetFillMethod(Image::Fill::FromLeft);
        _CoolImage->SetSpriteName("WhiteBox");
        _CoolImage->SetColor(Gold);
    }
    // A bar already has its direction here, so this is for covers without one.
    if (_CoolImage->FillMethod() == Image::Fill::None) _CoolImage->SetFillMethod(Image::Fill::Counterclockwise);
    if (!IsRound) return;
    _CoolImage->SetSpriteName("Cool_Cover_Round");
    _CoolImage->SetAlpha(0.75f);
    // The first child has nothing before it, so `picture` stays null.
    if (const int before = Object().SiblingIndex() - 1; before >= 0) picture = Object().Parent()->Child(before);
}

void CoolTimeImage::SetCoolTime(float CoolTime, float DefineTime) {
    _CoolTime = CoolTime;
    _DefineTime = DefineTime;
    // Also clears the cover and the number, so nothing old stays if no routine starts below.
    CoroutineStop();
    if (Object().ActiveInHierarchy()) Start(_CoolCoroutine, CoolCoroutine());
}

void CoolTimeImage::ShowSkill(int skill, const Ref<CoolTimeImage>& own, const Ref<CoolTimeImage>& kind,
                              const Ref<CoolTimeImage>& whole) {
    const float ready = HeldSkills::ReadyAt(skill);
    bool hasNumber = false;
    const auto show = [&](const Ref<CoolTimeImage>& image, const HeldSkills::CoolDown& wait) {
        const bool isRunning = wait.Left() > 0;
        ShowPart(image, isRunning);
        if (!image || !isRunning) return;
        image->SetCoolTime(wait.End, wait.Length);
        // Say the skill is ready at 25, its own wait ends at 20 and the other two at 25. The first
        // is too early, the second gets the number, and the third goes without because hasNumber
        // is set by then.
        const bool isLast = !hasNumber && wait.End >= ready;
        hasNumber |= isLast;
        ShowPart(image->_Text_Cool, isLast);
    };
    const HeldSkills::CoolDowns waits = HeldSkills::CoolDownsOf(skill);
    show(own, waits.Own);
    show(kind, waits.Kind);
    show(whole, waits.Whole);
}

void CoolTimeImage::CoroutineStop() {
    Stop(_CoolCoroutine);
    _CoolCoroutine = nullptr;
    Show(0, "");
}

void CoolTimeImage::Show(float part, const std::string& text) {
    FillCover(_CoolImage, part, 1);
    if (_Text_Cool) _Text_Cool->SetText(text);
    if (picture) picture->SetActive(text.empty());
}

Routine CoolTimeImage::CoolCoroutine() {
    while (_CoolTime > Clock::RealTime()) {
        const float left = _CoolTime - Clock::RealTime();
        // 3 seconds left of 12 fill a quarter. Without a known length the cover stays full until
        // the end.
        Show(_DefineTime > 0 ? left / _DefineTime : 1, TimeLeftText(left, TimeForm::CoolDown));
        co_await NextFrame();
    }
    Show(0, "");
    _CoolCoroutine = nullptr;
}
