// A scroll view inside another scroll view. When it can't move further in the direction of a drag or of the mouse
// wheel, the outer one moves. For lists that scroll in different directions: UIMultiScrollRectClass.
#pragma once

#include "engine/ui/ScrollView.h"

class NestScrollRect : public ScrollView {
public:
    // Whether the content can still move in that direction.
    bool CanScroll(Vector2 delta) const;

    void OnBeginDrag(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;
    void OnEndDrag(PointerData& pointer) override;
    void OnScroll(PointerData& pointer) override;

private:
    ScrollView* Parent(); // null if there is no outer scroll view

    Ref<ScrollView> parentScroll;
    bool routeToParent = false; // whether the current drag moves the outer view
};
