#include "ui/framework/ScrollView_To_ScrollView.h"

#include "engine/ui/ScrollView.h"

COMPONENT(ScrollView_To_ScrollView, Component, FIELDS(_scrollRect, ScrollRects), ACTIONS())

bool ScrollView_To_ScrollView::CheckValueEnd() const {
    float position = _scrollRect->VerticalPosition();
    return position <= 0 || position >= 1;
}

void ScrollView_To_ScrollView::OnBeginDrag(PointerData& pointer) {
    float x = std::abs(pointer.Delta.X), y = std::abs(pointer.Delta.Y);
    routeToParent = (!_scrollRect->Horizontal && x > y) || (!_scrollRect->Vertical && x < y);
    if (!routeToParent || !CheckValueEnd()) return _scrollRect->OnBeginDrag(pointer);
    for (const Ref<ScrollView>& outer : ScrollRects) outer->OnBeginDrag(pointer);
}
void ScrollView_To_ScrollView::OnDrag(PointerData& pointer) {
    if (!routeToParent || !CheckValueEnd()) return _scrollRect->OnDrag(pointer);
    for (const Ref<ScrollView>& outer : ScrollRects) outer->OnDrag(pointer);
}
void ScrollView_To_ScrollView::OnEndDrag(PointerData& pointer) {
    _scrollRect->OnEndDrag(pointer); // it may have begun the drag before it reached its end
    if (routeToParent)
        for (const Ref<ScrollView>& outer : ScrollRects) outer->OnEndDrag(pointer);
    routeToParent = false;
}
