/*
 * Fades its text in once no row has been seen for a short while. Step looks for rows each frame,
 * and a single active one hides the text and starts the wait again. The text is hidden by its
 * alpha, because the object has to stay active for Step to run.
 */
#include "ui/framework/widgets/EmptyNote.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"

COMPONENT(EmptyNote, Component, FIELDS(), ACTIONS())

void EmptyNote::Created() {
    shown = GetComponent<CanvasGroup>();
    if (!shown) shown = Object().AddComponent<CanvasGroup>();
    // The text lies there even while it can't be seen, and must not catch presses.
    shown->SetTakesTouches(false);
}
void EmptyNote::Enabled() {
    Wait();
}
void EmptyNote::Wait() {
    constexpr float Patience = 0.4f;
    waits = Patience;
    shown->SetAlpha(0);
}
void EmptyNote::Step() {
    if (HasRows()) return Wait();
    waits -= Clock::FrameTime();
    if (waits <= 0) shown->SetAlpha(1);
}

bool EmptyNote::HasRows() const {
    const Ref<SceneObject> parent = Object().Parent();
    const int place = Object().SiblingIndex();
    // With nothing before it there is no list to judge, so the text stays hidden.
    if (place == 0) return true;
    const Ref<SceneObject> before = parent->Child(place - 1);
    const Ref<ScrollView> list = before->GetComponentInChildren<ScrollView>(true);
    if (list && !list->Content) return true;
    const SceneObject& rows = list ? list->Content->Object() : *before; // either a list, or a plain column of rows
    for (int i = 0; i < rows.ChildCount(); ++i)
        if (rows.Child(i)->ActiveSelf()) return true;
    return false;
}
