/*
 * Holds what the rows do by themselves, which is little. A press goes on to the window that has
 * the list, along with what that window needs to tell the rows apart. The row of a sale also runs
 * its own countdown and hides itself at the end, and the row of a day's reward fills itself from
 * the item's number.
 */
#include "ui/older/events/OlderEventRows.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "ui/events/EventPages.h"
#include "ui/framework/CountDown.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/events/EventUIContainer.h"
#include "ui/older/events/RestoreEventUIContainer.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/ItemLines.h"
#include "ui/older/items/OlderItems.h"

COMPONENT(ListItem_Event_DiscountSales, Component,
          FIELDS(Text_Name, Text_RemainT, Text_UsualPrice, Text_Price, Text_Sale, Image_Icon, Image_PriceIcon,
                 Image_Sale),
          ACTIONS(ClickListItem, TimeProcess))
COMPONENT(ListItem_WelcomePackage, Component,
          FIELDS(Text_Title, Text_Progress, RewardItemCon, Obj_Taken, ItemIcon, Button_Type1_Reward, Image_InActive),
          ACTIONS(ClickReward))
COMPONENT(ListItem_Event_CA, Component, FIELDS(m_ItemIcon, m_Text_Day, m_Text_ItemInfo, m_AttendImage), ACTIONS())
COMPONENT(ListItem_RestoreEvent, Component, FIELDS(_ItemIcon, Text_Name), ACTIONS(ClickListItem))
COMPONENT(ListItem_RestoreEventInnerTab, Component, FIELDS(DetailType), ACTIONS(ClickTab))

void ListItem_Event_DiscountSales::ClickListItem() {
    OlderEvents().DiscountSalesCon->ClickListItem(CashShopTab);
}
void ListItem_Event_DiscountSales::SetTime(uint32_t uLimitT) {
    strTimeOff = Words("UI.CASHSHOP.SALE.END.TIME");
    uLimitTime = uLimitT;
    // A row can be given another sale while it still counts for the last one; without this both
    // repeats would go on.
    CancelAllDelayed();
    Repeat("TimeProcess", 1, 1);
    // Shows the time at once instead of a second later. If the sale is already over, this hides
    // the row, so whoever shows the row must do it before SetTime.
    TimeProcess();
}
void ListItem_Event_DiscountSales::TimeProcess() {
    // Worked out from the end time at each call, so a late call doesn't make the countdown wrong:
    // for an end at 5000, 30 are left at 4970.
    remain = static_cast<uint32_t>(CountDown::SecondsUntil(uLimitTime));
    CountDown::Write(Text_RemainT, remain, strTimeOff + " " + TimeLeftText(remain, TimeForm::InWords));
    if (remain == 0) TimeOff();
}
void ListItem_Event_DiscountSales::TimeOff() {
    CancelAllDelayed();
    Object().SetActive(false);
}

void ListItem_WelcomePackage::ClickReward() {
    OlderEvents().WelcomePackageCon->ClickReward(this);
}

void ListItem_Event_CA::ListItemSetting(int _days, int _iIndex, int count) {
    m_Text_Day->SetText(EventPages::DayText(_days));
    const auto* item = OlderItems::RowOf(_iIndex);
    ShowPart(m_ItemIcon, item != nullptr);
    // Clears the name, so that the row doesn't keep that of an earlier item.
    if (!item) return m_Text_ItemInfo->SetText("");
    ShowItemIcon(m_ItemIcon, _iIndex, count);
    ShowItemName(m_Text_ItemInfo, *item);
}
void ListItem_Event_CA::AttendSetting(bool isTaken) {
    ShowPart(m_AttendImage, isTaken);
}

void ListItem_RestoreEvent::ClickListItem() {
    Game().PlayUIManager_->RestoreEventUIContainer_->ClickRestoreListItem(this);
}
void ListItem_RestoreEventInnerTab::ClickTab() {
    // The place among its siblings is used as an index into Text_InnerTab, so the buttons must
    // stand in the same order as those texts.
    Game().PlayUIManager_->RestoreEventUIContainer_->ClickRestoreInnerTab(DetailType, Object().SiblingIndex());
}
