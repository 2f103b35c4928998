// The bar beside a list that is dragged by itself: shows where the content stands, and jumps there when it is pressed.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/ui/PointerHandlers.h"
#include "protocol/enums/Interface.h"

class InfiniteScrollBase;
class RectTransform;
class TemplateBuilder;

class InfiniteScrollBar : public Component, public PointerDownHandler, public DragHandler, public PointerUpHandler {
public:
    enum class STATE {
        NONE = 0,      // always shown
        AUTO_HIDE = 1, // hidden when everything fits
        MOVE_DRAW = 2, // shown only while it moves, and not to be touched
    };
    STATE ScrollbarType = STATE::AUTO_HIDE;
    Ref<RectTransform> ViewTransform; // the track
    Ref<RectTransform> ContensTr;     // the handle
    Ref<InfiniteScrollBase> Scroll;

    // Sizes the handle for the part of the content that is in view.
    void SetScrollbar(SCROLL_TYPE _ScrollType, float _Size);
    void SetPosition(float _Pos); // glides there; 0 start, 1 end
    float Position() const { return position; }

    void OnPointerDown(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;
    void OnPointerUp(PointerData& pointer) override;

    // A thin bar at the edge of a list, for layouts.
    static Ref<InfiniteScrollBar> MakeFor(TemplateBuilder& builder, InfiniteScrollBase& list);

protected:
    void Step() override;

private:
    void ShowAt(float at);
    bool ComputePos(const PointerData& pointer);

    SCROLL_TYPE ScrollType = SCROLL_TYPE::VERTICAL;
    float MaxSize = 370, MoveSize = 1, HalfSize = 0; // of the track, of the handle's way on it, and half the handle
    float position = 0, StartPos = 0, LerpTime = 0;
    const float EndTime = 0.1f;
    bool bDrag = false, bLerp = false;
};
