/*
 * Pulls the edges of a panel inwards by the height that its lists don't need. After Enabled, the
 * lists are searched for during a few frames while the layout settles; LateStep measures them in
 * each frame and moves the edges if the result differs. `upper` and `lower` hold what has been cut
 * off, so the full height can be worked out at any time and Disabled can give it back. They must
 * change only together with the panel's offsets, which SetEdges takes care of.
 */
#include "ui/framework/widgets/AsHighAsRows.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"

COMPONENT(AsHighAsRows, Component, FIELDS(Least), ACTIONS())

namespace {
constexpr float RowsArriveWithin = 0.4f; // seconds
constexpr int FramesToSettle = 3;

bool HasShownRow(const SceneObject& rows) {
    for (int i = 0; i < rows.ChildCount(); ++i)
        if (rows.Child(i)->ActiveSelf()) return true;
    return false;
}
} // namespace

void AsHighAsRows::Enabled() {
    settling = FramesToSettle;
    shown = empty = 0;
}
void AsHighAsRows::Disabled() {
    shown = 0;
    SetEdges(0, 0);
}

void AsHighAsRows::FindLists() {
    lists.Clear();
    for (const Ref<ScrollView>& list : Object().GetComponentsInChildren<ScrollView>(true)) {
        const Ref<SceneObject> around = list->Object().Parent();
        // A list inside another list is left out, as it is part of the outer one's content. The
        // search starts at the parent, or each list would find itself.
        if (list->Vertical && list->Content && list->Viewport && !around->GetComponentInParent<ScrollView>())
            lists.Add(list);
    }
}
AsHighAsRows::Need AsHighAsRows::MeasureLists() const {
    const RectTransform& panel = *Object().Rectangle();
    Need need;
    for (const Ref<ScrollView>& list : lists) {
        if (!list || !list->Object().ActiveInHierarchy()) continue;
        // What the panel needs besides the rows, such as a heading. A panel of 800 with a viewport
        // of 660 and content of 200 needs 140 + 200 = 340.
        const float around = panel.Height() - list->Viewport->Height();
        need.Height = std::max(need.Height, around + list->Content->Height());
        need.HasRows = need.HasRows || HasShownRow(list->Content->Object());
    }
    return need;
}
void AsHighAsRows::LateStep() {
    if (!Input::Presses().Empty()) return; // so that nothing moves away from under a finger
    if (settling > 0) {
        Object().Rectangle()->RebuildNow(); // a list that stands in a column has no height before that
        FindLists();
    }
    const Need need = MeasureLists();
    settling = std::max(settling - 1, 0);
    shown += Clock::UnscaledFrameTime();
    empty = need.HasRows ? 0 : empty + Clock::UnscaledFrameTime();
    // During the opening the panel may shrink at once, even without rows. Later, an emptied list
    // keeps its height until it has been empty for RowsArriveWithin.
    const bool othersMayCome = !IsOpening() && !need.HasRows && empty < RowsArriveWithin;
    if (othersMayCome) return; // or the panel would shrink and grow again
    const float inLayout = Object().Rectangle()->Height() + upper + lower;
    // With 800 in the layout and Least 300, a need of 340 leaves 460 spare, a need of 120 leaves
    // 500, and a need of 1000 leaves none, so the list scrolls. std::min keeps the lower limit of
    // the clamp from exceeding the upper one in a panel that is smaller than Least.
    const float spare = inLayout - std::clamp(need.Height, std::min(Least, inLayout), inLayout);
    if (std::abs(spare - upper - lower) <= 0.5f) return;
    const float newUpper = UpperFor(spare);
    SetEdges(newUpper, spare - newUpper);
}
bool AsHighAsRows::IsOpening() const {
    return shown <= RowsArriveWithin;
}

// A panel opening with 460 spare and its pivot in the middle loses 230 at each edge. If the spare
// height later grows to 500, the upper edge keeps its 230 and the lower takes 270; if it falls to
// 100, the upper gets 100 and the lower 0.
float AsHighAsRows::UpperFor(float spare) const {
    const RectTransform& panel = *Object().Rectangle();
    const bool isHeldByEdges = panel.AnchorMin().Y != panel.AnchorMax().Y;
    if (isHeldByEdges) return 0;
    if (IsOpening()) return spare * (1 - panel.Pivot().Y); // nobody has seen the edge yet, so the pivot stays
    return std::min(upper, spare); // the edge stays, but the lower one never sinks below its place in the layout
}
void AsHighAsRows::SetEdges(float newUpper, float newLower) {
    RectTransform& panel = *Object().Rectangle();
    // Only the difference is applied, so setting the same values again moves nothing.
    panel.SetOffsetMax(panel.OffsetMax() - Vector2{0, newUpper - upper});
    panel.SetOffsetMin(panel.OffsetMin() + Vector2{0, newLower - lower});
    upper = newUpper;
    lower = newLower;
}
