/*
 * Offers the entries of trade->changeList, one row for each, and reports the chosen one to the
 * stage. A row is known by its place in that list: OnClickSelect keeps the place in selectIdx, and
 * OnClickConfirm passes the place on, not the offered number. Open clears the choice of the last
 * time, so the button can't be used until a row is pressed.
 */
#include "ui/character/jobchange/UICon_Confirm_JobChange_Trade.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "ui/character/jobchange/JobChangeCon_Trades.h"
#include "ui/framework/ButtonLook.h"

COMPONENT(UICon_Confirm_JobChange_Trade, UICon, FIELDS(ListCon, Button_Confirm), ACTIONS(OnClickConfirm))
COMPONENT(UICon_Confirm_JobChange_DogamList, UICon_Confirm_JobChange_Trade, FIELDS(), ACTIONS())
COMPONENT(UICon_Confirm_JobChange_SujibList, UICon_Confirm_JobChange_Trade, FIELDS(), ACTIONS())

void UICon_Confirm_JobChange_Trade::Created() {
    UICon::Created();
    ListItems = ListCon->GetComponentsInChildren<ListItem_JobChange_Trade>(true);
}

void UICon_Confirm_JobChange_Trade::Open(const Ref<JobChangeCon_Trades>& stage,
                                         const std::shared_ptr<TradeData>& picked) {
    OpenInStage(*this);
    owner = stage;
    trade = picked;
    selectIdx = -1;
    ConfirmButtonSetting();
    const List<int>& offered = trade->changeList;
    ShowRows(ListItems, offered.Count(), [&](int i, ListItem_JobChange_Trade& row) {
        row.InitBySelect(this, offered[i], i, owner->GetConflict(offered[i], trade));
    });
}
void UICon_Confirm_JobChange_Trade::OnClickSelect(int place) {
    // With row 2 chosen, pressing 2 gives -1; no row has that place, so the loop below clears
    // every mark.
    selectIdx = selectIdx == place ? -1 : place;
    ConfirmButtonSetting();
    for (int i = 0; i < ListItems.Count(); ++i) ListItems[i]->SelectObjActive(i == selectIdx);
}
void UICon_Confirm_JobChange_Trade::ConfirmButtonSetting() {
    SetUsable(Button_Confirm, selectIdx >= 0);
}
void UICon_Confirm_JobChange_Trade::OnClickConfirm() {
    if (selectIdx < 0) return;
    Close();
    owner->SelectChange(trade, selectIdx);
}
