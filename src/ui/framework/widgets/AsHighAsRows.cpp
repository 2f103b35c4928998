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
    GiveUp(0);
}

void AsHighAsRows::FindLists() {
    lists.Clear();
    for (const Ref<ScrollView>& list : Object().GetComponentsInChildren<ScrollView>(true)) {
        const Ref<SceneObject> around = list->Object().Parent();
        if (list->Vertical && list->Content && list->Viewport && !around->GetComponentInParent<ScrollView>())
            lists.Add(list);
    }
}
AsHighAsRows::Need AsHighAsRows::MeasureLists() const {
    const RectTransform& panel = *Object().Rectangle();
    Need need;
    for (const Ref<ScrollView>& list : lists) {
        if (!list || !list->Object().ActiveInHierarchy()) continue;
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
    const bool awaitsRows = !need.HasRows && empty < RowsArriveWithin;
    if (awaitsRows && !IsOpening()) return; // waits for the rows, or the panel would shrink and grow again
    const float most = Object().Rectangle()->Height() + givenUp;
    const float toGiveUp = most - std::clamp(need.Height, std::min(Least, most), most);
    if (std::abs(toGiveUp - givenUp) > 0.5f) GiveUp(toGiveUp);
}
bool AsHighAsRows::IsOpening() const {
    return shown <= RowsArriveWithin;
}

float AsHighAsRows::TopFor(float toGiveUp) const {
    const RectTransform& panel = *Object().Rectangle();
    const bool isHeldByEdges = panel.AnchorMin().Y != panel.AnchorMax().Y;
    if (isHeldByEdges) return 0;
    if (IsOpening()) return toGiveUp * (1 - panel.Pivot().Y); // nobody has seen the edge yet, so the pivot stays
    return std::min(top, toGiveUp); // the edge stays, but the lower one never sinks below its place in the layout
}
void AsHighAsRows::GiveUp(float toGiveUp) {
    RectTransform& panel = *Object().Rectangle();
    const float newTop = TopFor(toGiveUp);
    const float upperSinks = newTop - top, lowerRises = toGiveUp - givenUp - upperSinks;
    panel.SetOffsetMax(panel.OffsetMax() - Vector2{0, upperSinks});
    panel.SetOffsetMin(panel.OffsetMin() + Vector2{0, lowerRises});
    top = newTop;
    givenUp = toGiveUp;
}
