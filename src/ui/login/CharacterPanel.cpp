#include "ui/login/CharacterPanel.h"

#include "engine/TextTools.h"
#include "engine/template/Templates.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Tween.h"
#include "engine/world/Skeleton.h"
#include "map/EffectEndEvent.h"
#include "net/Requests.h"
#include "protocol/Login.h"
#include "tables/DataHolder.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Figures.h"
#include "ui/hud/dialogs/StartDialogs.h"
#include "ui/login/LoginCharView.h"
#include "ui/login/LoginDialogs.h"
#include "ui/login/LoginJobs.h"
#include "ui/login/LoginUIMnanger.h"

COMPONENT(CharacterPanel, Component, FIELDS(ScrollRect, _Obj_ScrollDown, _Obj_ScrollUp), ACTIONS(CharScrollValueChange))

void CharacterPanel::SetCharBg(int Job) {
    const LoginJob* job = LoginJob::Find(Job);
    LoginUIMnanger::instance->LoginCharView_->ShowBackground(job ? job->Background : "");
}

void CharacterPanel::CharScrollValueChange() {
    _Obj_ScrollDown->SetActive(false);
    _Obj_ScrollUp->SetActive(false);
    if (HidesArrows()) return;
    float y = ScrollRect->Content->AnchoredPosition().Y, position = ScrollRect->VerticalPosition();
    float hidden = ScrollRect->Content->Height() - ScrollRect->Viewport->Height();
    _Obj_ScrollDown->SetActive(y < hidden && position > 0.001f);
    _Obj_ScrollUp->SetActive(hidden > 0 && y > 0 && position < 0.999f);
}

void CharacterPanel::Step() {
    if (!Input::IsBackPressed()) return;
    const LoginUIMnanger& login = *LoginUIMnanger::instance;
    const bool isAsked = login.ConfirmManager->Object().ActiveSelf();
    // These panels lie over this one, and go on by themselves: the back key must not close anything then.
    const bool isCovered = Requests::IsLocked() || login.Panel_Loading->ActiveSelf() ||
                           login._LoginReadyQueue->Object().ActiveSelf() || login.LoginPanel_->Object().ActiveSelf();
    if ((isCovered && !isAsked) || !Input::TakeBack()) return;
    if (isAsked)
        login.ConfirmManager->Close();
    else
        Close();
}

// --- Into the world

void CharacterPanel::MapLoadAnimDelay(const SP_MapLoad& MapLoad) {
    const bool isLeaving = _MapLoad != nullptr; // the server repeats this order after a reconnection
    _MapLoad = std::make_shared<SP_MapLoad>(MapLoad);
    if (isLeaving) return;
    // The cover takes all presses from now on: if the player chose another character, this one's animation would never
    // end.
    LoginPanel& cover = *LoginUIMnanger::instance->LoginPanel_;
    Tween::KillOf(cover.Image_Panel);
    cover.Object().SetActive(true);
    cover.Image_Panel->SetColor({0, 0, 0, 0});
    Leave();
    LoginCharView& view = *LoginUIMnanger::instance->LoginCharView_;
    Entering who = WhoEnters();
    constexpr auto pose = LoginCharView::Pose::Leaves;
    view.SetCharacter(who.PcIndex, who._iCharNum_Cashing, pose);
    _Obj_ScrollDown->SetActive(false);
    _Obj_ScrollUp->SetActive(false);
    leaving = view.CurSkeletonGraphic;
    // Without a figure and its animation there is nothing to wait for.
    if (!leaving || !leaving->HasAnimation(LoginCharView::AnimationOf(pose))) {
        leaving = nullptr;
        PlayScreenEffect();
        return;
    }
    leaving->Told.Add(this, &CharacterPanel::OnSpineEvent);
    leaving->Completed.Add(this, &CharacterPanel::OnSpineAnimEnd);
}

void CharacterPanel::OnSpineEvent(int track, const std::string& text) {
    if (text == "GameStart") { // sent shortly before the end of the animation
        if (leaving) leaving->Told.Remove(this, &CharacterPanel::OnSpineEvent);
        OnSpineAnimEnd(track, "");
    } else if (text == "LoopAnimation") {
        Entering who = WhoEnters();
        LoginUIMnanger::instance->LoginCharView_->SetCharacter(who.PcIndex, who._iCharNum_Cashing,
                                                               LoginCharView::Pose::Stands);
    }
}
void CharacterPanel::OnSpineAnimEnd(int, const std::string&) {
    if (leaving) leaving->Completed.Remove(this, &CharacterPanel::OnSpineAnimEnd);
    PlayScreenEffect();
}

// If the player leaves the panel while the character is on its way, such as to sign in again, the order is void.
void CharacterPanel::Disabled() {
    _MapLoad = nullptr;
    if (leaving) {
        leaving->Told.Remove(this, &CharacterPanel::OnSpineEvent);
        leaving->Completed.Remove(this, &CharacterPanel::OnSpineAnimEnd);
    }
    leaving = nullptr;
}

namespace {
// If the pack has no pictures for an effect, it becomes a light over the whole screen.
void GiveLook(const Ref<SceneObject>& effect, const char* look, const Vector2& size, int job) {
    if (effect->ChildCount() > 0) return;
    const Ref<SceneObject> light = Templates::Make(look, effect);
    light->Rectangle()->SetAnchors({0.5f, 0.5f}, {0.5f, 0.5f});
    light->Rectangle()->SetMeasuredSize(size);
    LoginJob::ColourLight(*light, job);
}
void FillCharacterView(const Ref<SceneObject>& enter, const Ref<SceneObject>& fade, bool isNew) {
    enter->SetParent(LoginUIMnanger::instance->LoginCharView_->CharCon, Keep::Local);
    for (const Ref<SceneObject>& effect : {enter, fade}) {
        if (effect->Rectangle()) effect->Rectangle()->SetAnchoredPosition({0, 0});
        effect->SetLocalScale(Vector3::One);
    }
    if (enter->ChildCount() > 0 && enter->Child(0)->Rectangle())
        enter->Child(0)->Rectangle()->SetAnchoredPosition(LoginCharView::PlaceOfScreenEffect(isNew));
}
} // namespace

CharacterPanel::Effects CharacterPanel::MakeEffects(const Entering& who, const std::string& enterName,
                                                    const std::string& fadeName) {
    const Ref<SceneObject> cover = &LoginUIMnanger::instance->LoginPanel_->Object();
    const auto& pack = DataHolder::Instance().AssetBundle_Prefab_Effect;
    const Ref<SceneObject> enter = MakeFrom(pack, enterName, cover);
    const Ref<SceneObject> fade = enter ? MakeFrom(pack, fadeName, cover) : nullptr;
    if (!fade) return {};
    const Effects made{enter->GetComponent<EffectEndEvent>(), fade->GetComponent<EffectEndEvent>()};
    if (!made.Enter || !made.Fade) return {};
    GiveLook(enter, "CharScreenEffect", {1000, 1000}, who.Job);
    GiveLook(fade, "CharScreenFade", {3000, 2000}, who.Job);
    FillCharacterView(enter, fade, who.IsNew);
    return made;
}

void CharacterPanel::PlayScreenEffect() {
    const Entering who = WhoEnters();
    LoginUIMnanger::instance->LoginPanel_->Image_Panel->SetColor({0, 0, 0, 0});
    const LoginJob* job = LoginJob::Find(who.Job);
    const std::string end = fmt::format("{}_{}", job ? job->Effect : "Swordman", job && who.IsWoman ? "W" : "M");
    const std::string enterName = fmt::format("UI_EFF_Screen_{}_{}", who.IsNew ? "Create" : "Change", end);
    // The effect behind a figure ends with this scene. One is only still there if it played when the player had to sign
    // in again; if it is that of this character, it plays alone.
    const Ref<EffectEndEvent> kept = Game().CharacterEnterEff;
    if (kept && Contains(kept->Object().Name(), enterName)) return PlayToEnd(kept, who);

    const Effects made = MakeEffects(who, enterName, "UI_EFF_Screen_Fade_" + end);
    if (made.Enter) {
        Game().CharacterEnterEff = made.Enter;
        return PlayToEnd(made.Fade, who);
    }
    if (kept) kept->Object().SetActive(true); // better that of another character than none
    OpeningEnd();
}

void CharacterPanel::PlayToEnd(const Ref<EffectEndEvent>& effect, const Entering& who) {
    LoginUIMnanger::instance->LoginPanel_->Object().SetActive(true);
    effect->Object().SetActive(true);
    Game().SoundEffect(LoginJob::LeaveSound(who.Job, who.IsWoman, who.IsNew));
    effect->StartEffect([self = Ref<CharacterPanel>(this)] { self->OpeningEnd(); }, 1);
}
void CharacterPanel::OpeningEnd() {
    LoginUIMnanger& login = *LoginUIMnanger::instance;
    login.LoginPanel_->Object().SetActive(false);
    if (!_MapLoad) return;
    login.EnterWorld(*std::exchange(_MapLoad, nullptr));
}
