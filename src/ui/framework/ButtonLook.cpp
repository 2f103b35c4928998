#include "ui/framework/ButtonLook.h"

#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "ui/framework/UIManager.h"

// A picture that fills its place is the ground of all that stands there, so its words lie beside it and not below.
static const SceneObject& PlaceOf(const Image& button) {
    const RectTransform& box = button.Rectangle();
    const Ref<SceneObject> around = button.Object().Parent();
    const bool fills = box.AnchorMin() == Vector2{0, 0} && box.AnchorMax() == Vector2{1, 1} && box.Size() == Vector2{};
    // It may be a button by its name only, within the one that is pressed.
    const bool isOnlyLook = around && (!button.GetComponent<Control>() || around->GetComponent<Control>());
    const bool isGround = fills && isOnlyLook && !around->GetComponent<LayoutGroup>();
    return isGround ? *around : button.Object();
}
void SetWordsPale(const SceneObject& place, const Ref<Control>& own, bool isPale) {
    for (const Ref<Text>& label : place.GetComponentsInChildren<Text>(true))
        if (label->Object().GetComponentInParent<Control>() == own)
            label->SetStateTint(isPale ? Control::DeadWords : Color::White);
}
void SetPale(const Ref<Image>& button, bool isPale) {
    button->SetColor(isPale ? Control::DeadTint : Color::White);
    const SceneObject& place = PlaceOf(*button);
    for (const SceneObject* each : {&place, &std::as_const(button->Object())}) {
        const Ref<Control> own = each->GetComponentInParent<Control>();
        if (!own || own->Interactable()) SetWordsPale(*each, own, isPale); // else they are pale already
    }
}
void SetLit(const Ref<Image>& button, bool isLit, const char* lit) {
    const char* name = isLit ? lit : "UI_Btn1";
    const auto sprite = UIManager::instance ? UIManager::instance->GetSprite(name, AtlasType::BundleUIAtlas) : nullptr;
    if (sprite)
        button->SetSprite(sprite);
    else
        button->SetSpriteName(name);
    // Else it would look like an ordinary grey one. A button that is switched off is pale already.
    const Ref<Button> pressed = button->GetComponent<Button>();
    SetPale(button, !isLit && !(pressed && !pressed->Interactable()));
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
