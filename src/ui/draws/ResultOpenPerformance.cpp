/*
 * Shows a single drawn result as a large picture with its name, and tints the name and the
 * background by its grade. Open fills the view and starts a routine that plays the opening
 * animation; the close button stays hidden until that routine sees the animation end.
 */
#include "ui/draws/ResultOpenPerformance.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/texts/TextColours.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/draws/Drawn.h"
#include "ui/framework/UIManager.h"

COMPONENT(ResultOpenPerformance, Component, FIELDS(_BackgroundImage, _Icon, _NameText, _CloseButton),
          ACTIONS(ResultPerformanceClose))

void ResultOpenPerformance::Created() {
    _Animation = Object().AddComponent<Animation>();
}
void ResultOpenPerformance::Open(GachaType Type, int iResult) {
    const std::optional<Drawn> drawn = Drawn::Of(Type, iResult);
    // Without such a result the view stays as it was.
    if (!drawn) return;
    Object().SetActive(true);
    ShowPart(_CloseButton, false);
    _Icon->SetSprite(UIManager::instance->GetSprite(drawn->Icon, drawn->Atlas));
    constexpr float Height = 420;
    // Keeps the picture's proportions: a size of 100 by 210 becomes 200 by 420.
    _Icon->Object().Rectangle()->SetMeasuredSize(drawn->Size * (Height / drawn->Size.Y));
    _NameText->SetText(drawn->Name);
    PaintInGrade(_NameText, drawn->Grade);
    _BackgroundImage->SetColor(TextData_ItemInfo::GetItemColor(drawn->Grade));
    Start(OpenCoroutine());
}
Routine ResultOpenPerformance::OpenCoroutine() {
    _Animation->Play("ResultOpenPerformance");
    while (_Animation->IsPlaying()) co_await NextFrame();
    ShowPart(_CloseButton, true);
}
