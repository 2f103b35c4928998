// Beside a list that lies in others: a drag across the direction of the list scrolls those, as long as the list stands
// at its upper or lower end. Where any drag that the list can't use shall scroll the one around it:
// UIMultiScrollRectClass.
//
//     scroll with=ScrollView_To_ScrollView ScrollRects=Scroll_Pages
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/ui/PointerHandlers.h"

class ScrollView;

class ScrollView_To_ScrollView : public Component, public BeginDragHandler, public DragHandler, public EndDragHandler {
public:
    std::string ScrollRects; // the names of the lists around it, with "|" between them

    void OnBeginDrag(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;
    void OnEndDrag(PointerData& pointer) override;

    ScrollView_To_ScrollView() : Component(Steps::None) {}

private:
    List<Ref<ScrollView>> dragged; // those that the present drag scrolls
};
