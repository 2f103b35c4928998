/*
 * Does the arithmetic and the button colours that maps with zoom steps share. It keeps no state:
 * callers pass the chosen zoom, the buttons and the map.
 */
#include "ui/maps/MapZoom.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"

int MapZoom::StepOf(ZoomType zoom) {
    // A zoom that isn't among the steps gives 3, one past the last.
    return static_cast<int>(std::ranges::find(Steps, zoom) - Steps);
}

void MapZoom::PaintButton(const Ref<Image>& button, bool isChosen) {
    button->SetColor(isChosen ? Color::Yellow : Color::White);
    ShowPart(button->Object().FindChild("Chosen"), isChosen); // only some layouts have this frame
}
void MapZoom::PaintButtons(const List<Ref<Image>>& buttons, ZoomType chosen) {
    const int nearest = buttons.Count() - 1;
    // Buttons and steps run in opposite directions: of three buttons, the first has place 2, which
    // is expand.
    for (int i = 0; i < buttons.Count(); ++i) PaintButton(buttons[i], nearest - i == StepOf(chosen));
}

Vector2 MapZoom::MiddleOfView(const RectTransform& map, Vector2 focus) {
    constexpr float Whole = ToInt(ZoomType::reduce);
    const float zoom = map.Object().LocalScale().X;
    // The map is shifted against the view and by scaled units. At a scale of 2, above that of the
    // whole map, a position of (-100, 40) means the middle is at (50, -20).
    return zoom <= Whole ? focus : map.AnchoredPosition() * (-1 / zoom);
}
