#include "ui/events/YutnoriPosSetting.h"

#include "engine/ClassInfo.h"
#include "engine/ui/RectTransform.h"

COMPONENT(YutnoriPosSetting, Component,
          FIELDS(rect_Parent, rect_Stage, rect_State, rect_Panel, Big_Top_Left, Big_Top_Right, Big_Bottom_Left,
                 Big_Bottom_Right, Big_Middle, Small_Top, Small_Bottom, Small_Right, Small_Left, Small_BottomLeft,
                 Small_BottomRight, Small_TopLeft, Small_TopRight),
          ACTIONS(Setting))

using Marker = YutnoriPosSetting::Marker;

static float X(const Marker& marker) {
    return marker->AnchoredPosition().X;
}
static float Y(const Marker& marker) {
    return marker->AnchoredPosition().Y;
}
// Each gets its place by its number, from 1.
template <typename Place>
static void Spread(const List<Marker>& markers, Place place) {
    for (int i = 0; i < markers.Count(); ++i) markers[i]->SetAnchoredPosition(place(i, static_cast<float>(i + 1)));
}

void YutnoriPosSetting::Setting() {
    constexpr float Margin = 160;
    const float width = rect_Parent->Width(), height = rect_Parent->Height() - Margin;
    const float stage = width * 0.6f;
    rect_Stage->SetSize({stage, -Margin});
    rect_State->SetSize({width * 0.4f, 0});
    rect_State->SetAnchoredPosition({-width * 0.2f, 0});

    const float side = stage * 0.8f, down = height * 0.77f;
    rect_Panel->SetSize({side, down});
    Big_Top_Right->SetAnchoredPosition({side - 68, Y(Big_Top_Right)});
    Big_Bottom_Left->SetAnchoredPosition({-52, -65 - down});
    Big_Bottom_Right->SetAnchoredPosition({side - 68, -65 - down});
    Big_Middle->SetAnchoredPosition({side * 0.5f - 60, -50 - down * 0.5f});

    Spread(Small_Top, [&](int, float n) { return Vector2{X(Big_Top_Left) + 30 + n * stage * 0.83f / 5.5f, -60}; });
    Spread(Small_Bottom, [&](int i, float) { return Vector2{X(Small_Top[i]), Y(Big_Bottom_Right) + 30}; });
    Spread(Small_Left, [&](int, float n) { return Vector2{-40, Y(Big_Top_Left) - n * height * 0.83f / 5.5f}; });
    Spread(Small_Right, [&](int i, float) { return Vector2{side - 60, Y(Small_Left[i])}; });

    const float across = side / 6, bottom = Y(Small_Bottom.First()), up = bottom / 6;
    Spread(Small_BottomLeft, [&](int, float n) { return Vector2{-20 + n * across, bottom - n * up}; });
    Spread(Small_BottomRight, [&](int i, float n) {
        return Vector2{side - 60 - (20 + n * across), Y(Small_BottomLeft[i])};
    });
    Spread(Small_TopLeft, [&](int i, float n) { return Vector2{X(Small_BottomLeft[i]), -50 + n * up}; });
    Spread(Small_TopRight, [&](int i, float n) { return Vector2{X(Small_BottomRight[i]), -50 + n * up}; });
}
