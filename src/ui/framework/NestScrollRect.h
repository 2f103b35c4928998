// A scroll view inside another one: what it can't use of a drag or of the wheel moves the view around it.
#pragma once

#include "engine/ui/ScrollView.h"

class NestScrollRect : public ScrollView {
public:
    // Whether its content can still move that way.
    bool CanScroll(Vector2 delta) const;

    void OnBeginDrag(PointerData& pointer) override;
    void OnDrag(PointerData& pointer) override;
    void OnEndDrag(PointerData& pointer) override;
    void OnScroll(PointerData& pointer) override;

private:
    ScrollView* Parent(); // null without one

    Ref<ScrollView> parentScroll;
    bool routeToParent = false; // for the gesture under way
};
