#include "ui/framework/ButtonLook.h"

#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "ui/framework/UIManager.h"

// The object that contains the button's texts. Usually that is the button itself. But if its picture is a background
// that fills the parent, the texts are beside it, in the parent.
static const SceneObject& PlaceOf(const Image& button) {
    const RectTransform& box = button.Rectangle();
    const Ref<SceneObject> around = button.Object().Parent();
    const bool fills = box.AnchorMin() == Vector2{0, 0} && box.AnchorMax() == Vector2{1, 1} && box.Size() == Vector2{};
    // An object can be called a button and only be the picture inside the real one.
    const bool isOnlyLook = around && (!button.GetComponent<Control>() || around->GetComponent<Control>());
    const bool isGround = fills && isOnlyLook && !around->GetComponent<LayoutGroup>();
    return isGround ? *around : button.Object();
}
void SetWordsPale(const SceneObject& place, const Ref<Control>& own, bool isPale) {
    for (const Ref<Text>& label : place.GetComponentsInChildren<Text>(true))
        if (label->Object().GetComponentInParent<Control>() == own)
            label->SetStateTint(isPale ? Graphic::StateTint::DeadWords : Graphic::StateTint::None);
}
void SetPale(const Ref<Image>& button, bool isPale) {
    button->SetPale(isPale);
    const SceneObject& place = PlaceOf(*button);
    for (const SceneObject* each : {&place, &std::as_const(button->Object())}) {
        const Ref<Control> own = each->GetComponentInParent<Control>();
        // A control that is off has pale texts already.
        if (!own || own->Interactable()) SetWordsPale(*each, own, isPale);
    }
}
void SetPaleBeside(const Text& number, SideOfNumber side, bool isPale) {
    // Templates put each label into an object of its own.
    if (const Ref<SceneObject> room = number.Object().Parent()) SetPaleBeside(*room, side, isPale);
}
void SetPaleBeside(const SceneObject& numberOrSlider, SideOfNumber side, bool isPale) {
    const Ref<SceneObject> row = numberOrSlider.Parent();
    const int place = numberOrSlider.SiblingIndex() + static_cast<int>(side);
    if (!row || place < 0 || place >= row->ChildCount()) return;
    const Ref<Button> beside = row->Child(place)->GetComponent<Button>();
    if (const Ref<Image> look = beside ? beside->GetComponent<Image>() : nullptr) SetPale(look, isPale);
}
void SetLit(const Ref<Image>& button, bool isLit, const char* lit) {
    const char* name = isLit ? lit : "UI_Btn1";
    const auto sprite = UIManager::instance ? UIManager::instance->GetSprite(name, AtlasType::BundleUIAtlas) : nullptr;
    if (sprite)
        button->SetSprite(sprite);
    else
        button->SetSpriteName(name);
    SetPale(button, !isLit); // since ordinary grey buttons have the same picture
}
void SetUsable(const Ref<Image>& button, bool isUsable, const char* lit) {
    if (!button) return;
    SetLit(button, isUsable, lit);
    button->TakesTouches = isUsable;
}
void SetUsable(const Ref<Button>& button, bool isUsable) {
    if (button) SetUsable(button->GetComponent<Image>(), isUsable);
}
void ShowPageWays(const Ref<Button>& before, const Ref<Button>& next, int page, int last) {
    before->SetInteractable(page > 1);
    next->SetInteractable(page < last);
}
void SetWhyDead(const Ref<Image>& button, const std::string& why) {
    if (const Ref<Control> pressed = button->GetComponent<Control>()) pressed->SetWhyDead(why);
}
void SetUsableUnless(const Ref<Image>& button, const char* why, const char* lit) {
    if (!button) return;
    if (why) SetWhyDead(button, Words(why));
    SetUsable(button, !why, lit);
}
