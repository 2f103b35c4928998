#include "ui/framework/RowsAhead.h"

#include "engine/FrameTimes.h"
#include "engine/Numbers.h"
#include "engine/ui/RectTransform.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

int LinesFor(const RecyclingList& list, float seen) {
    constexpr int Beyond = 4;
    return TruncateToInt<int>(seen) + std::max(Beyond, TruncateToInt<int>(list.AddExpandLine));
}
void AddRow(RecyclingList& list) {
    const Ref<SceneObject> copy = SceneObject::Copy(&list.list_ListItem.Last()->Object(), &list.Content->Object());
    copy->SetLocalScale(Vector3::One);
    list.list_ListItem.Add(copy->GetComponent<ListItem>());
}

static bool IsShownWith(const SceneObject& window, const SceneObject& part) {
    const SceneObject* at = &part;
    while (at != &window && at->ActiveSelf()) at = at->Parent().Get();
    return at == &window;
}
static int RowsFor(const InfinitScroll& list) {
    if (!list.ViewPort || !list.Content || list.list_ListItem.Empty()) return 0;
    const float view = list.ViewPort->Height(), row = list.list_ListItem[0]->_RectOwn().Height();
    if (row < 1) return 0; // what arranges it hasn't run yet
    return LinesFor(list, view / row) * list.ColumnCnt;
}

bool MakeRowsAhead(const UICon& window, double enough) {
    for (const Ref<InfinitScroll>& list : window.Object().GetComponentsInChildren<InfinitScroll>(true)) {
        if (list->GetDataCnt() > 0 || !IsShownWith(window.Object(), list->Object())) continue;
        const FramePart part("making rows of", [&] { return window.Object().Name(); });
        for (const int wanted = RowsFor(*list); list->list_ListItem.Count() < wanted;) {
            if (FrameTimes::SinceBegan() > enough) return false;
            AddRow(*list);
            list->list_ListItem.Last()->Object().SetActive(false); // until it is filled
        }
    }
    return true;
}
