/*
 * Lays one mark over each ember in each frame, after working out where the ember appears on the
 * screen. Marks without an ember, or whose ember has no place on the screen, are hidden, and
 * embers beyond the number of Marks get none.
 */
#include "ui/hud/EmberMarks.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "world/control/Dangers.h"

COMPONENT(EmberMarks, Component, FIELDS(Marks), ACTIONS())

void EmberMarks::LateStep() {
    static const List<Dangers::Ember> none;
    const bool isPlayed = GameMain::Instance && Game().playerControl;
    const List<Dangers::Ember>& embers = isPlayed ? Dangers::Get().Embers() : none;
    const Vector2 pixels = Input::ScreenSize(), size = Object().Rectangle()->MeasuredSize();
    for (int i = 0; i < Marks.Count(); ++i) {
        const auto place = embers.Has(i) ? Canvas::PlaceInWorld(embers[i].Place) : std::nullopt;
        ShowPart(Marks[i], place.has_value());
        if (!place) continue;
        // Turns screen pixels into units of this rectangle: with 1920 pixels across and a width of
        // 1280, a point at 960 goes to 640.
        Marks[i]->Object().Rectangle()->SetAnchoredPosition(
            {place->Point.X * size.X / pixels.X, place->Point.Y * size.Y / pixels.Y});
    }
}
