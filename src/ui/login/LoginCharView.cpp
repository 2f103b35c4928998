/*
 * Shows one character with its figure, effect and background, and keeps what it has made in
 * dictionaries by name. SetCharacter leads a new class through ShowClass and SetSpineObj to
 * ShowModel, at once if the figure is kept, otherwise after LoadModel. The same class with a
 * figure goes straight to Play, which sets the animation and leaves fade and slide to Appear.
 * CurSkeletonGraphic is null as long as the current class has no figure. Enabled sets _bOpen,
 * which makes the next Appear wait longer.
 */
#include "ui/login/LoginCharView.h"

#include "engine/Assets.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/SceneTween.h"
#include "engine/ui/Tween.h"
#include "engine/world/Skeleton.h"
#include "game/ClientInfo.h"
#include "game/texts/TextColours.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_PCInfo.h"
#include "ui/framework/looks/Figures.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/framework/widgets/WindowSizeController.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/login/SocialLoginControler.h"
#include "ui/login/Tavrin_login_title_Controler.h"

COMPONENT(LoginCharView, Component,
          FIELDS(CharCon, SizeChanCon, EffCon, _CharBgEffectCon, UI_EFF_Category_select_eff, Image_Inside,
                 SpriteRen_ColorEff_BG),
          ACTIONS(Close))

static void HideAll(const Dictionary<std::string, Ref<SceneObject>>& objects) {
    for (const auto& [name, object] : objects)
        if (object) object->SetActive(false);
}

const char* LoginCharView::AnimationOf(Pose pose) {
    switch (pose) {
    case Pose::Comes: return "start";
    case Pose::Leaves: return "idle2";
    default: return "idle";
    }
}

// A new character stands higher and is smaller, to leave room for the choices below it.
void LoginCharView::Place(bool isNew) {
    const Vector3 place(-90, isNew ? -1000.f : -1344.f, 0);
    CharCon->Rectangle()->SetAnchoredPosition3D(place);
    SizeChanCon->SetLocalScale(isNew ? Vector3(0.7f, 0.7f, 1) : Vector3::One);
    WindowSizeController& size = *CharCon->GetComponent<WindowSizeController>();
    size._MainRectTr = Object().Rectangle();
    size.SetPlace(place);
}
Vector2 LoginCharView::PlaceOfScreenEffect(bool isNew) {
    return {90, isNew ? 385.f : 744.f}; // evens out the heights in Place
}

void LoginCharView::SetCharacter(int pcIndex, int CharNum, Pose pose) {
    Place(CharNum == NewCharacter);
    // Compared before the fields below are overwritten. The selection effect restarts when either
    // the class or the character number differs, but only another class needs a new figure.
    const bool isOther = pcIndex != iCurPcIndex;
    if ((isOther || CharNum != iCur_CharNum) && !UI_EFF_Category_select_eff.Empty())
        Restart(UI_EFF_Category_select_eff[0]);
    iCur_CharNum = CharNum;
    iCurPcIndex = pcIndex;
    if (isOther) return ShowClass(pose);
    if (CurSkeletonGraphic) return Play(pose);
    if (!IsLoading()) ShowClass(pose); // its figure couldn't be made before
}

void LoginCharView::ShowClass(Pose pose) {
    // Everything is hidden before the table is searched, so an unknown class leaves neither the
    // figure nor the effect of the last one on the screen.
    HideAll(dic_SpineChar);
    HideAll(dic_Eff);
    CurSkeletonGraphic = nullptr;
    const auto* row = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.Find(iCurPcIndex);
    if (!row) return;
    if (!Client().UsesPacks()) { // the class has no scenery then
        Image_Inside->SetSpriteName("Ground00");
        SpriteRen_ColorEff_BG->SetSpriteName("BG_10");
    }
    SpriteRen_ColorEff_BG->SetColor(TextColours::GetColorByHexadecimal((*row)->strPC_BgColorCode));
    SetSpineObj((*row)->strPC_Spine, pose);
    // A name of a single character, such as "0", counts as no effect.
    if (const std::string& effect = (*row)->strPC_BgEffPrefab; effect.size() > 1) SetEffObj(effect);
}

void LoginCharView::SetEffObj(const std::string& fileName) {
    if (!dic_Eff.Contains(fileName)) {
        // A failed effect isn't stored, so it is tried again the next time the class is shown.
        const Ref<SceneObject> made = MakeFrom(DataHolder::Instance().AssetBundle_Prefab_Effect, fileName, EffCon);
        if (!made) return Log::Error("fileName 이 없습니다. : {}", fileName);
        dic_Eff.Set(fileName, made);
    }
    dic_Eff[fileName]->SetActive(true);
}

void LoginCharView::SetSpineObj(const std::string& fileName, Pose pose) {
    Stop(bundleCoroutine); // only the character that was asked for last counts
    if (const auto* kept = dic_SpineChar.Find(fileName)) {
        waitWhenOpened = 2; // more than for a character that has to be loaded, as the player hasn't waited yet
        ShowModel(*kept, pose);
        return;
    }
    Start(bundleCoroutine, LoadModel(fileName, pose));
}

Routine LoginCharView::LoadModel(std::string fileName, Pose pose) {
    co_await FigureLoads(fileName);
    const Ref<SceneObject> model = MakeFigure(fileName, SizeChanCon);
    // CurSkeletonGraphic stays null here, which lets SetCharacter try again when the same class is
    // asked for later.
    if (!model) co_return;
    dic_SpineChar.Set(fileName, model);
    ShowModel(model, pose);
}

void LoginCharView::ShowModel(const Ref<SceneObject>& model, Pose pose) {
    // This hides the new model as well, since it is already in the dictionary, so it has to be
    // switched on afterwards.
    HideAll(dic_SpineChar);
    model->SetActive(true);
    CurSkeletonGraphic = model->GetComponentInChildren<Skeleton>(true);
    if (CurSkeletonGraphic) Play(pose);
    RestartScenery();
}

void LoginCharView::Play(Pose pose) {
    // Invisible at first; Appear brings the alpha back to 1, at once or with a fade.
    CurSkeletonGraphic->SetColor({1, 1, 1, 0});
    // Only the standing pose is repeated. The other two run once.
    CurSkeletonGraphic->SetAnimation(0, AnimationOf(pose), pose == Pose::Stands);
    // Removed in every case, so that a second arrival doesn't register the handler twice and the
    // other poses don't react to the event.
    CurSkeletonGraphic->Told.Remove(this, &LoginCharView::OnSpineEvent);
    if (pose == Pose::Comes) CurSkeletonGraphic->Told.Add(this, &LoginCharView::OnSpineEvent);
    Appear(pose);
}

// The character appears and slides in from the left.
void LoginCharView::Appear(Pose pose) {
    Tween::KillOf(CurSkeletonGraphic);
    // In a view that is already open, only an arriving character is faded in. The other poses
    // replace the animation of a figure that is in view, and a fade would make it flicker.
    if (!_bOpen && pose != Pose::Comes) {
        CurSkeletonGraphic->SetAlpha(1);
        return;
    }
    // The first character after opening waits 1 second, or 2 if its figure was kept; later
    // arrivals wait 0.2. With a kept figure the fade therefore runs from 2 to 2.2 seconds.
    const float delay = _bOpen ? waitWhenOpened : 0.2f;
    _bOpen = false;
    Tween::Fade(CurSkeletonGraphic, 1, 0.2f).After(delay);
    Ref<SceneObject> holder = CurSkeletonGraphic->Object().Parent();
    Tween::KillOf(holder->GetComponent<RectTransform>());
    // A slide that was broken off may have left the holder between -100 and 0. The tween below
    // starts at -100 and ends at the place set here, so this has to come first.
    holder->Rectangle()->SetAnchoredPosition({0, 0});
    Tween::MoveTo(holder->GetComponent<RectTransform>(), {-100, 0}, 0.5f).From();
}

void LoginCharView::RestartScenery() {
    for (const Ref<Image>& picture : {SpriteRen_ColorEff_BG, Image_Inside})
        if (auto movement = picture->GetComponent<SceneTween>()) movement->Restart();
}

void LoginCharView::OnSpineEvent(int, const std::string& text) {
    // The arrival has cleared _bOpen, so Appear shows the standing figure at once, without a
    // second fade or slide.
    if (CurSkeletonGraphic && Trim(text) == "LoopAnimation") Play(Pose::Stands); // the character has arrived
}

void LoginCharView::ShowBackground(const std::string& name) {
    // An empty name matches no stored one, so it hides every background.
    for (const auto& [kept, object] : dic_CharBgEff)
        if (object && kept != name) object->SetActive(false);
    if (name.empty()) return;
    // A missing scenery is stored, too, so that it isn't searched for again.
    if (!dic_CharBgEff.Contains(name))
        dic_CharBgEff.Add(name, MakeFrom(DataHolder::Instance().AssetBundle_CharBGEffects, name, _CharBgEffectCon));
    Ref<SceneObject> scenery = dic_CharBgEff[name];
    if (!scenery) return;
    scenery->Rectangle()->Stretch();
    scenery->SetLocalScale(Vector3::One);
    scenery->SetActive(true);
}

void LoginCharView::Enabled() {
    // The next Appear takes this as the sign to use waitWhenOpened. The value 1 holds unless
    // SetSpineObj finds a kept figure and raises it to 2.
    _bOpen = true;
    waitWhenOpened = 1;
    Ref<LoginUIMnanger> login = LoginUIMnanger::instance;
    if (login && login->Tavrin_login_title->SocialLoginControler_->Object().ActiveSelf())
        login->Tavrin_login_title->AllOff();
}
void LoginCharView::Disabled() {
    if (!CurSkeletonGraphic) return;
    Tween::KillOf(CurSkeletonGraphic);
    // When the view opens again, the old figure stays invisible until Play shows a character.
    CurSkeletonGraphic->SetAlpha(0);
}
