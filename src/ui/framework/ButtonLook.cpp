#include "ui/framework/ButtonLook.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/framework/UIManager.h"

void SetPale(const Ref<Image>& button, bool isPale) {
    constexpr Color Words{0.85f, 0.85f, 0.85f, 0.65f}; // still readable
    button->SetColor(isPale ? Control::DeadTint : Color::White);
    const Ref<Control> own = button->Object().GetComponentInParent<Control>();
    if (own && !own->Interactable()) return; // its words are pale already
    for (const Ref<Text>& label : button->Object().GetComponentsInChildren<Text>(true))
        if (label->Object().GetComponentInParent<Control>() == own) label->SetStateTint(isPale ? Words : Color::White);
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
