// The scroll bar of an InfiniteScrollBase. It shows the position of the list, which the player can change there.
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
        AUTO_HIDE = 1, // hidden if the whole content is visible
        MOVE_DRAW = 2, // shown only while the list moves; can't be touched
    };
    STATE ScrollbarType = STATE::AUTO_HIDE;
    Ref<RectTransform> ViewTransform; // the track
    Ref<RectTransform> ContensTr;     // the handle
    Ref<InfiniteScrollBase> Scroll;

    // Sets the length of the handle. _Size: the part of the content that is visible, from 0 to 1.
    void SetScrollbar(SCROLL_TYPE _ScrollType, float _Size);
    void SetPosition(float _Pos); // moves the handle smoothly there; 0 is the start, 1 the end
    float Position() const { return position; }

    void OnPointerDown(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;
    void OnPointerUp(PointerData& pointer) override;

    // Creates a thin bar at the edge of a list, for layouts.
    static Ref<InfiniteScrollBar> MakeFor(TemplateBuilder& builder, InfiniteScrollBase& list);

protected:
    void Step() override;

private:
    bool IsVertical() const { return ScrollType == SCROLL_TYPE::VERTICAL; }
    float MoveSize() const; // how far the handle can move on the track
    void ShowAt(float at);
    bool ComputePos(const PointerData& pointer);

    SCROLL_TYPE ScrollType = SCROLL_TYPE::VERTICAL;
    float position = 0; // of the list, or where the handle glides to
    enum class Handle { Rests, Glides, IsHeld };
    Handle handle = Handle::Rests;
    bool bDrag() const { return handle == Handle::IsHeld; }
    bool bLerp() const { return handle == Handle::Glides; }
    float StartPos = 0, LerpTime = 0; // of the glide: where it began, and the seconds since then
};
