/*
 * Works out how many rows a list needs for its view, and copies its last row until it has them.
 * MakeRowsAhead does this for the lists of a window that have no entries yet, and breaks off when
 * the frame has lasted too long. Rows made so far stay in the list and are counted, so the next
 * call continues there.
 */
#include "ui/framework/RowsAhead.h"

#include "engine/FrameTimes.h"
#include "engine/Numbers.h"
#include "engine/ui/RectTransform.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

int LinesFor(const RecyclingList& list, float seen) {
    constexpr int Beyond = 4;
    // If 6.5 lines are visible, this gives 6 + 4 = 10, or 12 with an AddExpandLine of 6.
    return TruncateToInt<int>(seen) + std::max(Beyond, TruncateToInt<int>(list.AddExpandLine));
}
void AddRow(RecyclingList& list) {
    // Needs at least one row to copy, so callers check for an empty list first.
    SceneObject& last = list.list_ListItem.Last()->Object();
    const Ref<SceneObject> copy = SceneObject::Copy(&last, &list.Content->Object());
    if (last.Name().ends_with("(Clone)")) copy->SetName(last.Name()); // so that the name doesn't get a second "(Clone)"
    copy->SetLocalScale(Vector3::One);
    list.list_ListItem.Add(copy->GetComponent<ListItem>());
}

// Ignores whether the window itself is active, as it may not be open yet. The part must be below
// it.
static bool IsShownWith(const SceneObject& window, const SceneObject& part) {
    const SceneObject* at = &part;
    while (at != &window && at->ActiveSelf()) at = at->Parent().Get();
    return at == &window;
}
static int RowsFor(const InfinitScroll& list) {
    if (!list.ViewPort || !list.Content || list.list_ListItem.Empty()) return 0;
    const float view = list.ViewPort->Height(), row = list.list_ListItem[0]->_RectOwn().Height();
    if (row < 1) return 0; // the layout of the window hasn't been calculated yet
    return LinesFor(list, view / row) * list.ColumnCnt;
}

bool MakeRowsAhead(const UICon& window, double lengthOfFrame) {
    for (const Ref<InfinitScroll>& list : window.Object().GetComponentsInChildren<InfinitScroll>(true)) {
        if (list->GetDataCnt() > 0 || !IsShownWith(window.Object(), list->Object())) continue;
        const FramePart part("making rows of", [&] { return window.Object().Name(); });
        const int wanted = RowsFor(*list);
        while (list->list_ListItem.Count() < wanted) {
            // Checked before each copy, so a call that comes too late in the frame adds nothing.
            if (FrameTimes::SinceBegan() > lengthOfFrame) return false;
            AddRow(*list);
            list->list_ListItem.Last()->Object().SetActive(false); // hidden until the list fills it
        }
    }
    return true;
}
