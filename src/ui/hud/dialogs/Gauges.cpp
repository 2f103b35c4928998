#include "ui/hud/dialogs/Gauges.h"

#include "boot/LoadingUIManager.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/Skeleton.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UIManager.h"

COMPONENT(UICon_Confirm_MakeGauge, UICon,
          FIELDS(Text_Title, Slider_Gage, Btn_Close, fTimer, _Food_Make, _Item_Make, food_make, item_make, item_anim,
                 food_anim),
          ACTIONS())
COMPONENT(UICON_Confirm_GetheringGage, UICon, FIELDS(Img_Gage, Text_Title), ACTIONS())

namespace {
constexpr float FullAfter = 10;  // seconds until a gauge is full
constexpr float WholeScale = 80; // of figures on usual screens
void PlayOpen(UICon& window) {
    if (GameMain::Instance) window.Play_Sound("Sound_UI_Open");
}
void Play(const Ref<ParticleSystem>& effect) {
    ShowPart(effect, true);
    if (effect) effect->Play();
}
void StopEffect(const Ref<ParticleSystem>& effect) {
    if (effect) effect->Stop();
}
void Rest(const Ref<Skeleton>& figure, const char* animation) {
    if (!IsShown(figure)) return;
    figure->SetAnimation(0, animation, true);
    ShowPart(figure, false);
}
} // namespace

// --- Making

void UICon_Confirm_MakeGauge::OpenSound() {
    PlayOpen(*this);
}
void UICon_Confirm_MakeGauge::Created() {
    ShowPart(_Food_Make, false);
    ShowPart(_Item_Make, false);
    fSavetTimer = fTimer;
    Slider_Gage->SetMax(fTimer / FullAfter);
    const Vector2 screen = Input::ScreenSize();
    fScale = UIManager::instance->GetDisplayResolution(static_cast<int>(screen.X), static_cast<int>(screen.Y), 1);
}
void UICon_Confirm_MakeGauge::Enabled() {
    fCurTime = 0;
    Slider_Gage->SetValue(0);
}

void UICon_Confirm_MakeGauge::Open(int makeindex, int makecnt, int makematerial_1, int makematerial_2,
                                   int makematerial_3, int makematerial_4, int makematerial_5, int makematerial_6,
                                   MakeType _Type) {
    StopEffect(item_make);
    SetRect();
    Slider_Gage->SetValue(0);
    Order = {makeindex,
             makecnt,
             {makematerial_1, makematerial_2, makematerial_3, makematerial_4, makematerial_5, makematerial_6}};
    maketype = _Type;
    Open();
    const bool isFood = _Type == MakeType::Cook;
    Text_Title->SetText(
        GameMain::GetTranslationFile(isFood ? "UI.ItemMake.Inproduction.Food" : "UI.ItemMake.Inproduction"));
    const Ref<SceneObject>& figure = isFood ? _Food_Make : _Item_Make;
    if (figure) {
        figure->SetActive(true);
        UIManager::instance->SetMeshScale(figure, fScale / WholeScale);
        UIManager::instance->SetMeshPos(figure, fScale);
    }
    ShowPart(isFood ? food_anim : item_anim, true);
    if (!isFood && item_anim) item_anim->SetAnimation(0, "All", true);
    Play(isFood ? food_make : item_make);
}
void UICon_Confirm_MakeGauge::SetRect() {
    RectTransform& place = *Object().Rectangle();
    place.SetAnchoredPosition({0, place.AnchoredPosition().Y});
}

void UICon_Confirm_MakeGauge::Step() {
    if (fTimer == 0 || fCurTime >= fTimer) return;
    fCurTime += Clock::FrameTime();
    Slider_Gage->SetValue(fCurTime / FullAfter);
    if (fCurTime < fTimer) return;
    fCurTime = fTimer = 0;
    const Ref<LoadingUIManager> cover = Game()._LoadingUI;
    if (!cover) return;
    cover->Object().SetActive(true);
    cover->StartFadeOut3(0, 0, [](int, int) {});
}

void UICon_Confirm_MakeGauge::PutAway() {
    ShowPart(_Food_Make, false);
    ShowPart(_Item_Make, false);
    StopEffect(food_make);
    StopEffect(item_make);
    Rest(item_anim, "None");
    Rest(food_anim, "animation");
}
void UICon_Confirm_MakeGauge::Close() {
    PutAway();
    UICon::Close();
    fTimer = fSavetTimer;
}

// --- Gathering

void UICON_Confirm_GetheringGage::OpenSound() {
    PlayOpen(*this);
}
void UICON_Confirm_GetheringGage::Restart() {
    fCurTime = 0;
    Img_Gage->SetFillAmount(0);
}
void UICON_Confirm_GetheringGage::Enabled() {
    Restart();
}
void UICON_Confirm_GetheringGage::ConfirmGage(const std::string& _title, float _fTimer) {
    Open();
    Text_Title->SetText(_title);
    fTimer = _fTimer;
    Restart();
}
void UICON_Confirm_GetheringGage::Step() {
    if (fTimer == 0 || fCurTime >= fTimer) return;
    fCurTime += Clock::FrameTime();
    Img_Gage->SetFillAmount(fCurTime / FullAfter);
    if (fCurTime >= fTimer) Close();
}
