/*
 * Lists the bonuses of the day, with the row at each index belonging to the entry at the same
 * index of the game's buff list, and claims their gifts. A press goes from the row through the
 * open event window to ClickReward, which remembers the row in tempListItem and asks the server.
 * RewardResult redraws the rows of the claimed kind and shows the gift, while RewardErrorResult
 * hides the remembered row.
 */
#include "ui/events/CommonUseListCon.h"

#include "engine/ClassInfo.h"
#include "engine/DateTime.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/enums/EventActions.h"
#include "requests/NetworkMain.h"
#include "ui/buffs/AdditionalEffects.h"
#include "ui/events/EventPages.h"
#include "ui/events/UICon_Event.h"
#include "ui/framework/OpenWindows.h"

COMPONENT(ListItem_Event_Common, Component,
          FIELDS(Text_EventName, Text_EventPeriod, Text_EventExplain, Text_Holds, Button_Reward, Obj_Complete),
          ACTIONS(ClickReward))
COMPONENT(CommonUseListCon, Component, FIELDS(ListItem_Event_Common), ACTIONS())

namespace {
struct BonusTexts {
    int Kind;
    const char *Name, *Explanation;
};
// Searched by Kind, so the order is free. A kind that is missing here gets an empty name and
// explanation in SetListItem.
constexpr BonusTexts Texts[]{
    {TodaysBonus::Str, "UI.CommonUseListCon.Str", "UI.Event.TODAY_BUFF.Str"},
    {TodaysBonus::Agi, "UI.CommonUseListCon.Agi", "UI.Event.TODAY_BUFF.Agi"},
    {TodaysBonus::Con, "UI.CommonUseListCon.Con", "UI.Event.TODAY_BUFF.Con"},
    {TodaysBonus::Pro, "UI.CommonUseListCon.Pro", "UI.Event.TODAY_BUFF.Pro"},
    {TodaysBonus::Exp, "UI.CommonUseListCon.Exp", "UI.Event.TODAY_BUFF.Exp"},
    {TodaysBonus::Money, "UI.CommonUseListCon.Money", "UI.Event.TODAY_BUFF.Money"},
    {TodaysBonus::DropItem, "UI.CommonUseListCon.DROP_ITEM", "UI.EVENT.TODAY_BUFF.DROP_ITEM"},
    {TodaysBonus::BossDropCount, "UI.CommonUseListCon.BOSS_DROP_COUNT", "UI.EVENT.TODAY_BUFF.BOSS_DROP_COUNT"},
    {TodaysBonus::DropCount, "UI.CommonUseListCon.DROP_COUNT", "UI.EVENT.TODAY_BUFF.DROP_COUNT"},
};
int HourOfPlayer(uint32_t hour) {
    return Game().GetDungeonLocalTime(static_cast<int>(hour)).Hour();
}
std::string BonusExplanation(const char* key, const BonusOfToday& bonus) {
    const int from = HourOfPlayer(bonus.FromHour), to = HourOfPlayer(bonus.ToHour);
    std::string text = ReplaceAll(Words(key), "<START_TIME>", std::to_string(from));
    // Only the end turns from 0 into 24: a bonus from 20 to midnight reads 20 to 24, while one
    // that starts at midnight keeps its 0.
    text = ReplaceAll(text, "<END_TIME>", std::to_string(to == 0 ? 24 : to)); // midnight, at the end of a day
    return ReplaceAll(text, "<VALUE>", std::to_string(bonus.Amount));
}
} // namespace

void ListItem_Event_Common::ClickReward() {
    if (const auto window = Opened<UICon_Event>(enum_UICon::UICon_Event)) window->commonUseListCon()->ClickReward(this);
}

void CommonUseListCon::Open() {
    Object().SetActive(true);
    // Rows from an earlier opening may outnumber today's bonuses: with three rows and two bonuses,
    // the third has to stay hidden.
    for (const auto& row : ListItem_Event_Common) ShowPart(row, false);
    const auto buffs = Game().list_Event_Buff;
    if (buffs.Empty()) return EventPages::Leave(*this, enum_EventData::TodaysBuff);
    for (int i = 0; i < buffs.Count(); ++i) SetListItem(i, *buffs[i]);
}

void CommonUseListCon::SetListItem(int arr, EventData_1& _data) {
    // An ended bonus hides its row if there is one and creates none. Later rows don't move up, as
    // the index must keep matching the buff list.
    if (EventPages::HasEnded(_data.uEndTime)) {
        if (ListItem_Event_Common.Has(arr)) ShowPart(ListItem_Event_Common[arr], false);
        return;
    }
    // Must come before the row is read, since the list may still be too short for arr.
    UIManager::CheckAndCreateTab(ListItem_Event_Common, arr);
    ::ListItem_Event_Common& row = *ListItem_Event_Common[arr];
    row.Object().SetActive(true);
    const BonusOfToday bonus{_data};
    // Kind, uEUnique and end time are kept in the row because ClickReward works from these alone.
    row.iType = bonus.Kind;
    row.uEUnique = _data.uEUnique;
    row.uEndTimeStamp = _data.uEndTime;
    const bool isTaken = bonus.GiftTaken != 0;
    // A bonus has no goal to reach, so the first argument is true and only the taken gift makes a
    // difference.
    EventPages::ShowClaim(row.Button_Reward->GetComponent<Image>(), row.Obj_Complete,
                          EventPages::StateOf(true, isTaken));
    ShowPart(row.Text_EventExplain, true);
    ShowPart(row.Text_Holds, AdditionalEffects::HoldsNow(bonus));
    const auto* texts = std::ranges::find(Texts, row.iType, &BonusTexts::Kind);
    const bool isKnown = texts != std::end(Texts);
    row.Text_EventName->SetText(isKnown ? Words(texts->Name) : "");
    row.Text_EventExplain->SetText(isKnown ? BonusExplanation(texts->Explanation, bonus) : "");
    row.Text_EventPeriod->SetText("(" + EventPages::Period(_data, true) + ")");
}

// --- Claiming

void CommonUseListCon::ClickReward(const Ref<::ListItem_Event_Common>& listItem) {
    // Stored before the time is checked, because RewardErrorResult hides the row through this
    // field. If the bonus has ended, no request is sent.
    tempListItem = listItem;
    if (EventPages::HasEnded(listItem->uEndTimeStamp)) return RewardErrorResult();
    Game().networkMain->EventReward(listItem->iType, 0, listItem->uEUnique);
}
void CommonUseListCon::RewardResult(int type, int value) {
    // The meaning of value depends on the kind: for Money it is an amount of coins, otherwise an
    // item, shown once. So 500 means 500 coins in the first case and one piece of item 500 in the
    // second.
    const bool isMoney = type == TodaysBonus::Money;
    RewardDelayData reward{._strMainTitle = Words("UI.EVENT.TODAY_BUFF.RewardConfirm")};
    if (isMoney)
        reward._Dic_Cost.Add(enum_CostType::Coin, static_cast<uint32_t>(value));
    else
        reward.Things.Add(value, 1);
    const auto& buffs = Game().list_Event_Buff;
    bool isToday = false; // several bonuses of one kind have one gift together
    // Every entry of the kind is redrawn, not just the pressed row. The reward window opens once
    // at most, and not at all if the list no longer has this kind.
    for (int i = 0; i < buffs.Count(); ++i) {
        if (BonusOfToday{*buffs[i]}.Kind != type) continue;
        isToday = true;
        SetListItem(i, *buffs[i]);
    }
    if (isToday) UIManager::instance->ConfirmWin_Reward(std::move(reward));
}
void CommonUseListCon::RewardErrorResult() {
    // The row must be hidden before the reference to it is dropped.
    ShowPart(tempListItem, false);
    tempListItem = nullptr;
    ToastWords("SYSTEM.ERROR.NotEventPeriod");
}
