#include "ui/maps/MapZoom.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"

int MapZoom::StepOf(ZoomType zoom) {
    return static_cast<int>(std::ranges::find(Steps, zoom) - Steps);
}

void MapZoom::PaintButtons(const List<Ref<Image>>& buttons, ZoomType chosen) {
    const int nearest = buttons.Count() - 1;
    for (int i = 0; i < buttons.Count(); ++i) {
        const bool isChosen = nearest - i == StepOf(chosen);
        buttons[i]->SetColor(isChosen ? Color::Yellow : Color::White);
        ShowPart(buttons[i]->Object().FindChild("Chosen"), isChosen); // only some layouts have this frame
    }
}

Vector2 MapZoom::MiddleOfView(const RectTransform& map, Vector2 focus) {
    constexpr float Whole = ToInt(ZoomType::reduce);
    const float zoom = map.Object().LocalScale().X;
    return zoom <= Whole ? focus : map.AnchoredPosition() * (-1 / zoom);
}
