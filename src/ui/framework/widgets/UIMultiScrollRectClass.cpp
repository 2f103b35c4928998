/*
 * Lets a scroll view lie within others that scroll the other way. A drag goes either to this view
 * or to the handlers around it. That is decided once, when the drag begins, and kept in
 * routeToParent until it ends, so that one drag isn't split between them.
 */
#include "ui/framework/widgets/UIMultiScrollRectClass.h"

#include "engine/SceneObject.h"

COMPONENT(UIMultiScrollRectClass, ScrollView, FIELDS(), ACTIONS())

// Calls `action` for each component around the object that handles this kind of event, from the nearest parent on.
template <typename Handler, typename Action>
static void DoForParents(const SceneObject& object, Action action) {
    for (Ref<SceneObject> at = object.Parent(); at; at = at->Parent())
        for (const Ref<Component>& component : at->Components())
            if (auto* handler = dynamic_cast<Handler*>(component.Get())) action(*handler);
}

void UIMultiScrollRectClass::OnDragPossible(PointerData& pointer) {
    // The direction isn't known yet, so both sides get ready.
    DoForParents<DragHandler>(Object(), [&](DragHandler& above) { above.OnDragPossible(pointer); });
    ScrollView::OnDragPossible(pointer);
}
void UIMultiScrollRectClass::OnBeginDrag(PointerData& pointer) {
    const float x = std::abs(pointer.Delta.X), y = std::abs(pointer.Delta.Y);
    // A view that scrolls only vertically passes on a drag of (8, 3), but keeps one of (3, 8). If
    // both parts are equal, the drag stays here.
    routeToParent = (!Horizontal && x > y) || (!Vertical && x < y);
    if (routeToParent)
        DoForParents<BeginDragHandler>(Object(), [&](BeginDragHandler& above) { above.OnBeginDrag(pointer); });
    else
        ScrollView::OnBeginDrag(pointer);
}
void UIMultiScrollRectClass::OnDrag(PointerData& pointer) {
    if (routeToParent)
        DoForParents<DragHandler>(Object(), [&](DragHandler& above) { above.OnDrag(pointer); });
    else
        ScrollView::OnDrag(pointer);
}
void UIMultiScrollRectClass::OnEndDrag(PointerData& pointer) {
    if (routeToParent)
        DoForParents<EndDragHandler>(Object(), [&](EndDragHandler& above) { above.OnEndDrag(pointer); });
    else
        ScrollView::OnEndDrag(pointer);
    routeToParent = false;
}
void UIMultiScrollRectClass::OnScroll(PointerData& pointer) {
    const Ref<SceneObject> above = Object().Parent();
    const auto around = above ? above->GetComponentInParent<ScrollView>() : nullptr;
    // A wheel without a sideways part can't move a view that doesn't scroll vertically, so the
    // nearest view around it gets the event.
    if (around && !Vertical && pointer.Scroll.X == 0)
        around->OnScroll(pointer);
    else
        ScrollView::OnScroll(pointer);
}
