#include "ui/framework/ScrollView_To_ScrollView.h"

#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/ScrollView.h"

COMPONENT(ScrollView_To_ScrollView, Component, FIELDS(ScrollRects), ACTIONS())

void ScrollView_To_ScrollView::OnBeginDrag(PointerData& pointer) {
    const Ref<ScrollView> own = GetComponent<ScrollView>();
    const float x = std::abs(pointer.Delta.X), y = std::abs(pointer.Delta.Y), position = own->VerticalPosition();
    const bool isAcross = (!own->Horizontal && x > y) || (!own->Vertical && x < y);
    dragged.Clear();
    if (!isAcross || (position > 0 && position < 1)) return;
    const List<std::string> names = Split(ScrollRects, "|");
    for (Ref<SceneObject> at = Object().Parent(); at; at = at->Parent())
        if (const auto around = at->GetComponent<ScrollView>(); around && names.Contains(at->Name()))
            dragged.Add(around);
    for (const Ref<ScrollView>& around : dragged) around->OnBeginDrag(pointer);
}
void ScrollView_To_ScrollView::OnDrag(PointerData& pointer) {
    if (!dragged.Empty()) GetComponent<ScrollView>()->OnEndDrag(pointer); // it hears the same drag, and rests
    for (const Ref<ScrollView>& around : dragged)
        if (around) around->OnDrag(pointer);
}
void ScrollView_To_ScrollView::OnEndDrag(PointerData& pointer) {
    for (const Ref<ScrollView>& around : dragged)
        if (around) around->OnEndDrag(pointer);
    dragged.Clear();
}
