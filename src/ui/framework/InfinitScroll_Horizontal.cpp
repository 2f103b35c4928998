#include "ui/framework/InfinitScroll_Horizontal.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "ui/framework/ListTemplates.h"

COMPONENT(InfinitScroll_Horizontal, RecyclingList, FIELDS(RowCount), ACTIONS())

static const bool hasRowTemplate = ListTemplates::Register<InfinitScroll_Horizontal>(
    [](const ListParts& parts, InfinitScroll_Horizontal& list) { parts.GiveTo(list); }, ListTemplates::Moves::Across);

void InfinitScroll_Horizontal::ScrollListSet(int dataCnt, bool /*_IsScroolUpdate*/) {
    Prepare();
    SetCount(dataCnt, true);
    ScrollRect->SetHorizontalPosition(0);
    InfinitScrollOnValueChanged();
}
void InfinitScroll_Horizontal::ChangeDataCnt(int dataCnt) {
    if (DataCnt == 0) return ScrollListSet(dataCnt, false);
    SetCount(dataCnt, false);
    InfinitScrollOnValueChanged();
}
void InfinitScroll_Horizontal::RefreshListItem() {
    Refresh(true);
}
float InfinitScroll_Horizontal::FContent_Height() const {
    return Content ? Content->Width() : 0;
}
