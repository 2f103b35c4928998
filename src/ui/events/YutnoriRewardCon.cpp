/*
 * Lists the rewards of a lap and sends the player's choice to the server. Setting notes the lap in
 * iClearCount, OnClickReward notes the row in _iArrCount, and ConfirmRewardSelect finds the reward
 * by these two. The choice itself is only read from the event's record here, never written. Rows
 * are made when a lap needs more than there are, and are used again for later laps.
 */
#include "ui/events/YutnoriRewardCon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/EventRecords.h"
#include "game/texts/Words.h"
#include "protocol/enums/EventActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventPageTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/events/DrawEventCon.h"
#include "ui/events/EventPages.h"
#include "ui/events/YutnoriUIManager.h"
#include "ui/framework/UIManager.h"

COMPONENT(YutnoriRewardCon, Component, FIELDS(Content, ListItem_Create), ACTIONS(Close))

const _TextData_YutnoriEventInfo* YutnoriRewardCon::Chosen() {
    const YutnoriEventData& event = *Game().YutnoriEventData_;
    const TextData_YutnoriEventInfo& table = TextDataHolder::GetTextData_YutnoriEventInfo();
    return table.RewardOf(table.GetCheckLastClearCount(event.iCompletedValue()), event._i32SelectReward);
}

void YutnoriRewardCon::Setting(int i32ClearCount) {
    Object().SetActive(true);
    // Without this, a confirmation that no press came before, as in YutnoriManager::GoOnAlone,
    // would use the row of an earlier choice.
    _iArrCount = 0;
    // Keeps the table's key rather than the given count, so that ConfirmRewardSelect looks among
    // the same rewards that the rows show.
    iClearCount = TextDataHolder::GetTextData_YutnoriEventInfo().GetCheckLastClearCount(i32ClearCount);
    const auto* rewards =
        TextDataHolder::GetTextData_YutnoriEventInfo().m_dicTextData_CompletedReward.Find(iClearCount);
    // Hidden before the return below, or a lap without rewards would still show those of an
    // earlier one.
    for (const auto& row : list_EventReward) ShowPart(row, false);
    if (!rewards) return Log::Info("보상 없어용..");
    while (list_EventReward.Count() < rewards->Count()) CreateListItem();
    // Goes over all rows, not just the rewards: with five rows from before and three rewards now,
    // the last two are hidden.
    for (int i = 0; i < list_EventReward.Count(); ++i) {
        ListItem_Event_DrawReward& row = *list_EventReward[i];
        ShowPart(row.Object().Parent(), rewards->Has(i));
        if (!rewards->Has(i)) continue;
        const _TextData_YutnoriEventInfo& reward = *(*rewards)[i];
        // The loop above hid the row itself, so showing its parent isn't enough.
        row.Object().SetActive(true);
        ShowYutnoriReward(row.ItemIcon, reward);
        if (const auto currency = EventPages::CurrencyOf(enum_CoinType{reward.iReward_Type}))
            row.Text_Name->SetText(UIManager::instance->GetName_Goods(*currency));
        else if (const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(reward.iReward_itemIndex))
            row.Text_Name->SetText(item->GetName(reward.bReward_boundType));
    }
}
void YutnoriRewardCon::CreateListItem() {
    const Ref<SceneObject> made = SceneObject::Copy(ListItem_Create, Content);
    // Read before the row is added, so it is the new row's index: the third row gets 2. The button
    // keeps this number, so rows must not be removed or change their order.
    const int place = list_EventReward.Count();
    made->SetActive(true);
    made->GetComponent<Button>()->OnClick.Add(
        [self = Ref<YutnoriRewardCon>(this), place] { self->OnClickReward(place); });
    list_EventReward.Add(made->GetComponentInChildren<ListItem_Event_DrawReward>(true));
}

void YutnoriRewardCon::OnClickReward(int place) {
    _iArrCount = place;
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, &YutnoriRewardCon::ConfirmRewardSelect},
                                          Words("UI.YUTNORI_REWARD_SELECT_WANNING"));
}
void YutnoriRewardCon::ConfirmRewardSelect(bool confirm) {
    // A refusal, or a place without a reward, sends nothing. The panel stays open until
    // YutnoriManager::Receive_SelectReward hides it.
    const auto* reward = TextDataHolder::GetTextData_YutnoriEventInfo().RewardOf(iClearCount, _iArrCount);
    if (confirm && reward)
        Game().networkMain->EventReward(EventClaim::YutnoriRewarSelect, _iArrCount,
                                        static_cast<uint32_t>(reward->iEvent_Key));
}
void YutnoriRewardCon::Close() {
    Object().SetActive(false);
}
