// A scroll view that leaves drags and wheel steps across its own way to what lies around it, so that lists in lists
// scroll both ways.
#pragma once

#include "engine/ui/ScrollView.h"

class UIMultiScrollRectClass : public ScrollView {
public:
    void OnDragPossible(PointerData& pointer) override;
    void OnBeginDrag(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;
    void OnEndDrag(PointerData& pointer) override;
    void OnScroll(PointerData& pointer) override;

private:
    bool routeToParent = false; // for the drag under way
};
