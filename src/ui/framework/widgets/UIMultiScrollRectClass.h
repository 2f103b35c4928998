// A list that lies in another list. When the player scrolls across its own direction, the list around it scrolls
// instead. For lists that scroll in the same direction: NestScrollRect.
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
    bool routeToParent = false; // the present drag scrolls the list around this one
};
