#include "ui/framework/ButtonLook.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "ui/framework/UIManager.h"

void SetLit(const Ref<Image>& button, bool isLit, const char* lit) {
    const char* name = isLit ? lit : "UI_Btn1";
    const auto sprite = UIManager::instance ? UIManager::instance->GetSprite(name, AtlasType::BundleUIAtlas) : nullptr;
    if (sprite)
        button->SetSprite(sprite);
    else
        button->SetSpriteName(name);
    // Else it would look like an ordinary grey one. A button that is switched off is pale already.
    const Ref<Button> pressed = button->GetComponent<Button>();
    button->SetColor(isLit || (pressed && !pressed->Interactable()) ? Color::White : Control::DeadTint);
}
void SetUsable(const Ref<Image>& button, bool isUsable, const char* lit) {
    if (!button) return;
    SetLit(button, isUsable, lit);
    button->TakesTouches = isUsable;
}
void SetUsable(const Ref<Button>& button, bool isUsable) {
    if (button) SetUsable(button->GetComponent<Image>(), isUsable);
}
