#include "ui/framework/ButtonLook.h"

#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/texts/Words.h"
#include "ui/framework/UIManager.h"

// The object that contains the button's words. Usually that is the button itself. But a picture that fills a control is
// only its look, and the words lie beside it.
static const SceneObject& PlaceOfWords(const Image& button) {
    const RectTransform& box = button.Rectangle();
    const bool fills =
        box.AnchorMin() == Vector2{0, 0} && box.AnchorMax() == Vector2{1, 1} && box.SizeOverAnchors() == Vector2{};
    const Ref<SceneObject> parent = button.Object().Parent();
    return fills && parent && parent->GetComponent<Control>() ? *parent : button.Object();
}
void SetPale(const Ref<Image>& button, bool isPale) {
    button->SetPale(isPale);
    const SceneObject& place = PlaceOfWords(*button);
    const Ref<Control> own = place.GetComponentInParent<Control>();
    if (!own || own->Interactable()) Control::SetWordsPale(place, own, isPale); // they are pale while it is off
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
