/*
 * Chooses at the start of a drag whether this view or the outer one follows it, and keeps to that
 * until the drag ends, so that one view gets the begin, the moves and the end. Each turn of the
 * wheel is decided anew.
 */
#include "ui/framework/NestScrollRect.h"

#include "engine/ui/RectTransform.h"

COMPONENT(NestScrollRect, ScrollView, FIELDS(), ACTIONS())

ScrollView* NestScrollRect::Parent() {
    // Starts at the parent, as a search from here could find this view itself.
    if (!parentScroll && Object().Parent()) parentScroll = Object().Parent()->GetComponentInParent<ScrollView>();
    return parentScroll.Get();
}

bool NestScrollRect::CanScroll(Vector2 delta) const {
    if (!Vertical || !Content) return false;
    // Content 900 high in a view of 600 hides 300; a positive delta is refused from 299.99 on.
    float hidden = Content->Height() - ViewSize().Y, at = Content->AnchoredPosition().Y;
    if (hidden <= 0) return false;
    if (delta.Y > 0) return at + 0.01f < hidden;
    return delta.Y < 0 && at > 0.01f;
}

void NestScrollRect::OnBeginDrag(PointerData& pointer) {
    routeToParent = !CanScroll(pointer.Delta);
    if (!routeToParent)
        ScrollView::OnBeginDrag(pointer);
    else if (ScrollView* parent = Parent())
        parent->OnBeginDrag(pointer);
}
void NestScrollRect::OnDrag(PointerData& pointer) {
    if (!routeToParent)
        ScrollView::OnDrag(pointer);
    else if (ScrollView* parent = Parent())
        parent->OnDrag(pointer);
}
void NestScrollRect::OnEndDrag(PointerData& pointer) {
    if (!routeToParent)
        ScrollView::OnEndDrag(pointer);
    else if (ScrollView* parent = Parent())
        parent->OnEndDrag(pointer);
    routeToParent = false;
}
void NestScrollRect::OnScroll(PointerData& pointer) {
    if (CanScroll({pointer.Scroll.X, -pointer.Scroll.Y}))
        ScrollView::OnScroll(pointer);
    else if (ScrollView* parent = Parent())
        parent->OnScroll(pointer);
}
