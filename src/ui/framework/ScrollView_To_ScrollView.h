// Beside a scroll view inside others: a drag across the way it scrolls moves those around it, once it stands at an end.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/ui/PointerHandlers.h"

class ScrollView;

class ScrollView_To_ScrollView : public Component, public BeginDragHandler, public DragHandler, public EndDragHandler {
public:
    Ref<ScrollView> _scrollRect; // the inner one
    List<Ref<ScrollView>> ScrollRects;

    bool CheckValueEnd() const; // it stands at its top or bottom

    void OnBeginDrag(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;
    void OnEndDrag(PointerData& pointer) override;

    ScrollView_To_ScrollView() : Component(Steps::None) {}

private:
    bool routeToParent = false;
};
