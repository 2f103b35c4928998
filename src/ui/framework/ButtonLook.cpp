#include "ui/framework/ButtonLook.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "ui/framework/UIManager.h"

void SetUsable(const Ref<Image>& button, bool isUsable) {
    if (!button) return;
    button->SetSprite(UIManager::instance->GetSprite(isUsable ? "UI_Btn2" : "UI_Btn1", AtlasType::BundleUIAtlas));
    button->TakesTouches = isUsable;
}
void SetUsable(const Ref<Button>& button, bool isUsable) {
    if (button) SetUsable(button->GetComponent<Image>(), isUsable);
}
