/*
 * Shows the figure of one class and sex and plays its departure. Each change of the choice stores
 * the value and goes through ResetBtn, which ends the listening, hides the old parts and lets Show
 * find or make the new ones. AnimStart plays the leaving animation and listens to it; its event or
 * its end, whichever comes first, leads to AnimEndFunc, which shows effect and fade. Parts are
 * kept below their holders and found again by name, so a part that was moved must go back to its
 * holder before the next search.
 */
#include "tools/stage/CharSpineSceneControl.h"

#include "engine/SceneObject.h"
#include "engine/draw/ArtPen.h"
#include "engine/template/Templates.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Skeleton.h"
#include "game/GameMain.h"
#include "protocol/enums/World.h"
#include "ui/login/LoginJobs.h"

COMPONENT(CharSpineSceneControl, Component, FIELDS(CharCon_Select, CharCon_Create, EffectCon, _Obj_Bg, Text_Shown),
          ACTIONS(AnimStart, ResetBtn, SelectJob, SelectGender, SelectType, CloseTool))

namespace {
struct ClassArt {
    const char *Spine, *Picture;
};
constexpr ClassArt ClassArts[] = {{"swordmans", "Sword"}, {"archer", "Archer"}, {"sorcerer", "Sorcerer"},
                                  {"monk", "Monk"},       {"doctor", "Doctor"}, {"Fighter", "Fighter"},
                                  {"gunner", "Gunner"}};
const ClassArt& ArtOf(PCJobTest job) {
    // Classes count from 1 and the table from 0: class 2 gives place 1, the archer. Classes 0 and
    // 8 would give -1 and 7, outside the seven entries, and get place 0.
    const int place = static_cast<int>(job) - 1;
    return ClassArts[place >= 0 && place < static_cast<int>(std::size(ClassArts)) ? place : 0];
}
const LoginJob& LoginJobOf(PCJobTest job) {
    // SwordsMan stands in for an unknown class, so LoginJob must keep an entry for it.
    const LoginJob* known = LoginJob::Find(ToInt(job));
    return known ? *known : *LoginJob::Find(ToInt(PCJobTest::SwordsMan));
}
// Finds that part below its holder, or makes it from the layout if it isn't there yet.
Ref<SceneObject> PartNamed(const Ref<SceneObject>& holder, const std::string& name, const char* layout) {
    if (const Ref<SceneObject> made = holder->FindChild(name)) return made;
    // A new part starts hidden: Show switches on the portrait, AnimEndFunc the effect and the
    // fade.
    const Ref<SceneObject> made = Templates::Make(layout, holder);
    made->SetName(name);
    made->SetActive(false);
    return made;
}
} // namespace

Ref<SceneObject> CharSpineSceneControl::SpineCon() const {
    return _Spine_Type == Spine_Type::Create ? CharCon_Create : CharCon_Select;
}

Ref<SceneObject> CharSpineSceneControl::GetSpine(PCJobTest job) {
    const bool isMan = _Gender == PCSex::Man;
    // The type isn't in the name, since SpineCon gives each type a holder of its own. Both types
    // share EffectCon, so GetEffect has to put it in the name.
    const Ref<SceneObject> spine =
        PartNamed(SpineCon(), fmt::format("{}_{}", ArtOf(job).Spine, isMan ? "man" : "woman"), "CharSpineFigure");
    if (const auto figure = spine->GetComponentInChildren<Skeleton>(true))
        figure->Art = fmt::format("Hero_{}_{}", ArtOf(job).Picture, isMan ? "Man" : "Woman");
    return spine;
}
Ref<SceneObject> CharSpineSceneControl::GetEffect(PCJobTest job) {
    const Ref<SceneObject> effect =
        PartNamed(EffectCon,
                  fmt::format("UI_EFF_Screen_{}_{}_{}", _Spine_Type == Spine_Type::Create ? "Create" : "Change",
                              LoginJobOf(job).Effect, _Gender == PCSex::Man ? "M" : "W"),
                  "CharScreenEffect");
    LoginJob::ColourLight(*effect, static_cast<int>(job));
    return effect;
}
Ref<SceneObject> CharSpineSceneControl::GetFade(PCJobTest job) {
    return PartNamed(EffectCon,
                     fmt::format("UI_EFF_Screen_Fade_{}_{}", LoginJobOf(job).Effect, _Gender == PCSex::Man ? "M" : "W"),
                     "CharScreenFade");
}
void CharSpineSceneControl::SetCharBg(int Job) {
    for (const Ref<SceneObject>& place : _Obj_Bg) ShowPart(place, false);
    ShowPart(_Obj_Bg[_Obj_Bg.Has(Job) ? Job : 0], true);
}

void CharSpineSceneControl::Started() {
    Show();
}

void CharSpineSceneControl::Show() {
    SetCharBg(static_cast<int>(_Job));
    _SpineObj = GetSpine(_Job);
    _CharEffectObj = GetEffect(_Job);
    _FadeEffectObj = GetFade(_Job);
    Text_Shown->SetText(LoginJobOf(_Job).Name() + (_Gender == PCSex::Man ? " (남)" : " (여)"));
    _SpineObj->SetActive(true);
    CurSkeletonGraphic = _SpineObj->GetComponentInChildren<Skeleton>(true);
    if (CurSkeletonGraphic) CurSkeletonGraphic->SetAnimation(0, "speak", true);
}

void CharSpineSceneControl::AnimStart() {
    if (!CurSkeletonGraphic) return;
    // Goes below the portrait's holder, at its origin and at full size. ResetBtn takes it back to
    // EffectCon.
    _CharEffectObj->SetParent(SpineCon(), Keep::Local);
    _CharEffectObj->Rectangle()->SetAnchoredPosition3D({});
    _CharEffectObj->SetLocalScale(Vector3::One);
    StopListening(); // a second press starts the scene anew, and it must end only once
    CurSkeletonGraphic->SetAnimation(0, "idle2", false);
    CurSkeletonGraphic->Told.Add(this, &CharSpineSceneControl::OnSpineEvent);
    CurSkeletonGraphic->Completed.Add(this, &CharSpineSceneControl::OnSpineAnimEnd);
}
void CharSpineSceneControl::StopListening() {
    CurSkeletonGraphic->Told.Remove(this, &CharSpineSceneControl::OnSpineEvent);
    CurSkeletonGraphic->Completed.Remove(this, &CharSpineSceneControl::OnSpineAnimEnd);
}
void CharSpineSceneControl::OnSpineEvent(int, const std::string& text) {
    if (text == "GameStart") AnimEndFunc();
}
void CharSpineSceneControl::OnSpineAnimEnd(int, const std::string&) {
    AnimEndFunc();
}
void CharSpineSceneControl::AnimEndFunc() {
    StopListening(); // whichever came first, the event or the end of the animation
    // The tool may run without the game, and then the figure leaves without sound.
    if (GameMain::Instance)
        Game().SoundEffect(
            LoginJob::LeaveSound(ToInt(_Job), _Gender == PCSex::Woman, _Spine_Type == Spine_Type::Create));
    _CharEffectObj->SetActive(true);
    _FadeEffectObj->SetActive(true);
}

void CharSpineSceneControl::CloseTool() {
    SceneObject::Destroy(&Object());
}
void CharSpineSceneControl::ResetBtn() {
    // This must come before Show, which replaces CurSkeletonGraphic; afterwards the old figure
    // could no longer be unsubscribed.
    if (CurSkeletonGraphic) StopListening();
    ShowPart(_SpineObj, false);
    // GetEffect searches below EffectCon. An effect left with the portrait wouldn't be found
    // there, and a second one would be made.
    if (_CharEffectObj) _CharEffectObj->SetParent(EffectCon, Keep::Local);
    ShowPart(_CharEffectObj, false);
    ShowPart(_FadeEffectObj, false);
    Show();
}

void CharSpineSceneControl::SelectJob(int job) {
    // The number isn't checked here: ArtOf, LoginJobOf and SetCharBg each fall back to a default.
    _Job = static_cast<PCJobTest>(job);
    ResetBtn();
}
void CharSpineSceneControl::SelectGender(int gender) {
    _Gender = static_cast<PCSex>(gender);
    ResetBtn();
}
void CharSpineSceneControl::SelectType(int type) {
    _Spine_Type = static_cast<Spine_Type>(type);
    ResetBtn();
}
