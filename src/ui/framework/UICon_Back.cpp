// The back key inside a window: one step at a time, as if the player had pressed what leads back from where he is.
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/UICon.h"

bool UICon::DarkensWindow() const {
    constexpr float Faint = 0.3f;
    const SceneObject& panel = Object();
    if (WinType != enum_WindowType::InnerCon || panel.ChildCount() == 0 || !panel.Rectangle()) return false;
    const Ref<Image> cover = panel.Child(0)->GetComponent<Image>();
    if (!cover) return false;
    const Color& color = cover->GetColor();
    const Vector2 size = cover->Rectangle().MeasuredSize(), own = panel.Rectangle()->MeasuredSize();
    return color.R + color.G + color.B < Faint && color.A >= Faint && size.X > own.X && size.Y > own.Y;
}

bool UICon::LeavePanel() {
    const List<Ref<UICon>> panels = Object().GetComponentsInChildren<UICon>();
    for (int i = panels.Count() - 1; i >= 0; --i) {
        if (panels[i].Get() == this || !panels[i]->DarkensWindow()) continue;
        if (!panels[i]->RunAction("EscapeClose")) panels[i]->Close();
        return true;
    }
    // Other panels have a cross, or lie over the way out of the window and end with a plain answer at the bottom.
    const Ref<SceneObject> wayOut = Object().FindBelow("Button_Close_");
    bool isCovered = wayOut && wayOut->ActiveInHierarchy();
    Ref<Button> answer;
    std::tuple<bool, float, float> best;
    for (const Pointer::Target& target : Pointer::Targets()) {
        const Ref<Button> button = target.Object->GetComponent<Button>();
        const Ref<Image> picture = target.Object->GetComponent<Image>();
        const Ref<UICon> owner = target.Object->GetComponentInParent<UICon>();
        const bool isOwn = owner && (owner.Get() == this || owner->WinType == enum_WindowType::InnerCon);
        if (!button || !picture || !isOwn || !target.Object->IsChildOf(Object())) continue;
        if (target.Object == wayOut) {
            isCovered = false;
        } else if (picture->SpriteName() == "Icon_Close") {
            button->Click();
            return true;
        } else if (picture->SpriteName() == "UI_Btn1" || picture->SpriteName() == "UI_Btn2") {
            const std::tuple place{picture->SpriteName() == "UI_Btn2", target.Point.Y, target.Point.X};
            if (!answer || place < best) std::tie(answer, best) = std::tuple{button, place};
        }
    }
    if (!isCovered || !answer) return false;
    answer->Click();
    return true;
}
