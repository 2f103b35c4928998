// Sets the look of buttons in the windows of clans and castles: grey, bright or red, and whether they can be pressed.
#pragma once

#include "engine/ui/Image.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"

namespace ClanButton {
inline constexpr const char *Grey = "UI_Btn1", *Lit = "UI_Btn2", *Red = "UI_Btn3";

inline void Set(const Ref<Image>& button, const char* look, bool takesTouches) {
    button->SetSprite(UIManager::instance->GetSprite(look, AtlasType::BundleUIAtlas));
    SetPale(button, !takesTouches);
    button->TakesTouches = takesTouches;
}
} // namespace ClanButton
