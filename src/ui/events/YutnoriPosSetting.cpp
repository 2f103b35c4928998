/*
 * Lays out the board from the size of rect_Parent and the place of Big_Top_Left, working inwards:
 * the two parts of the window, the board, the corners, the stations between them and at last those
 * on the ways across. Later steps read places that earlier ones have set, so their order matters.
 * Heights grow upwards, so places further down have a lower y.
 */
#include "ui/events/YutnoriPosSetting.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/RectTransform.h"

COMPONENT(YutnoriPosSetting, Component,
          FIELDS(rect_Parent, rect_Stage, rect_State, rect_Panel, Big_Top_Left, Big_Top_Right, Big_Bottom_Left,
                 Big_Bottom_Right, Big_Middle, Small_Top, Small_Bottom, Small_Right, Small_Left, Small_BottomLeft,
                 Small_BottomRight, Small_TopLeft, Small_TopRight),
          ACTIONS(Setting))
OPTIONAL(YutnoriPosSetting, Setting)

namespace {
using StationMarker = YutnoriPosSetting::Marker;

float XOf(const StationMarker& marker) {
    return marker->AnchoredPosition().X;
}
float YOf(const StationMarker& marker) {
    return marker->AnchoredPosition().Y;
}
// place: gets the marker's place in the list, from 0, and the number of steps to it from the corner.
template <typename Place>
void Spread(const List<StationMarker>& markers, const Place& place) {
    // The corner itself is step 0, so marker 0 lies one step away from it.
    for (int i = 0; i < markers.Count(); ++i) markers[i]->SetAnchoredPosition(place(i, static_cast<float>(i + 1)));
}
} // namespace

void YutnoriPosSetting::Setting() {
    constexpr float Margin = 160, StageShare = 0.6f, StateShare = 0.4f;
    // With a parent of 1000 by 1160, the height is 1000 and the stage 600 wide, which makes the
    // board below 480 wide and 770 deep.
    const float room = rect_Parent->Width(), height = rect_Parent->Height() - Margin, stage = room * StageShare;
    rect_Stage->SetSizeOverAnchors({stage, -Margin});
    rect_State->SetSizeOverAnchors({room * StateShare, 0});
    rect_State->SetAnchoredPosition({-room * StateShare / 2, 0});

    const float width = stage * 0.8f, depth = height * 0.77f;
    rect_Panel->SetSizeOverAnchors({width, depth});
    Big_Top_Right->SetAnchoredPosition({width - 68, YOf(Big_Top_Right)});
    Big_Bottom_Left->SetAnchoredPosition({-52, -65 - depth});
    Big_Bottom_Right->SetAnchoredPosition({width - 68, -65 - depth});
    Big_Middle->SetAnchoredPosition({width / 2 - 60, -50 - depth / 2});

    // A stage of 600 gives steps of about 90.5, so the first marker of the top row lies about
    // 120.5 to the right of Big_Top_Left.
    const float along = stage * 0.83f / 5.5f, down = height * 0.83f / 5.5f;
    Spread(Small_Top, [&](int, float steps) { return Vector2{XOf(Big_Top_Left) + 30 + steps * along, -60}; });
    // Each bottom marker takes its x from the top marker with the same index, so Small_Top must be
    // set first and be at least as long. Small_Right depends on Small_Left in the same way for its
    // y.
    Spread(Small_Bottom, [&](int i, float) { return Vector2{XOf(Small_Top[i]), YOf(Big_Bottom_Right) + 30}; });
    Spread(Small_Left, [&](int, float steps) { return Vector2{-40, YOf(Big_Top_Left) - steps * down}; });
    Spread(Small_Right, [&](int i, float) { return Vector2{width - 60, YOf(Small_Left[i])}; });

    // bottom is negative, and so is rise: subtracting rise goes up from the bottom row, adding it
    // goes down from the top. With the sizes above, bottom is -805 and rise about -134, so the
    // first markers lie at about -671 and -184. Small_Bottom must not be empty here.
    const float bottom = YOf(Small_Bottom.First()), across = width / 6, rise = bottom / 6;
    const auto right = [&](float steps) { return width - 60 - (20 + steps * across); };
    const auto left = [&](float steps) { return -20 + steps * across; };
    Spread(Small_BottomLeft, [&](int, float steps) { return Vector2{left(steps), bottom - steps * rise}; });
    Spread(Small_BottomRight, [&](int, float steps) { return Vector2{right(steps), bottom - steps * rise}; });
    Spread(Small_TopLeft, [&](int, float steps) { return Vector2{left(steps), -50 + steps * rise}; });
    Spread(Small_TopRight, [&](int, float steps) { return Vector2{right(steps), -50 + steps * rise}; });
}
