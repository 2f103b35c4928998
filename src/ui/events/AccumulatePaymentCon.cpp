/*
 * Shows the rewards for reaching sums of payment during an event, and passes on presses to claim
 * them or to see their contents. Open starts the event page, and UpdateInfo writes the sum paid
 * and has SetList fill the rows. Two numbers run through the code: the index is the key in the
 * table, while the place counts the steps from 0 and is the key in the server's data. Each row
 * keeps its index in _Arr, which claims and the details window use later.
 */
#include "ui/events/AccumulatePaymentCon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventPageTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/events/EventPages.h"
#include "ui/events/UICon_Event.h"
#include "ui/framework/OpenWindows.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_AccumulatePayment, Component,
          FIELDS(_Btn_Recieve, _Image_Product, _Text_Payment, _Text_Complete, _obj_Badge),
          ACTIONS(ClickRecive, ClickProduct))
COMPONENT(ListItem_RewardGroup, Component, FIELDS(_Arr_Item_AccumulatePayment), ACTIONS())
COMPONENT(ListItem_AccumulatePayment_Detail, Component, FIELDS(_Text_Name, _ItemIcon), ACTIONS())
COMPONENT(AccumulatePayment_DetailsCon, UICon, FIELDS(_ListItem_Detail), ACTIONS(Close))
COMPONENT(AccumulatePaymentCon, Component,
          FIELDS(_Text_Period, _Text_Accumulate_Payment, _List_AccumulatePayment_Reward, _ListItem_RewardGroup,
                 _DetailsCon),
          ACTIONS(ClickShop))
OPTIONAL(AccumulatePaymentCon, _ListItem_RewardGroup) // for layouts with two steps side by side

using Kind = enum_EventData;

static const auto& PaymentSteps() {
    return TextDataHolder::GetTextData_AccumulatePayment().dic_AccumulatePayment;
}
// Null while the event window isn't open; a row's press then does nothing.
static Ref<AccumulatePaymentCon> PaymentPage() {
    const auto window = Opened<UICon_Event>(enum_UICon::UICon_Event);
    return window ? window->accumulatePaymentCon() : nullptr;
}

void ListItem_AccumulatePayment::ClickRecive() {
    if (const auto page = PaymentPage()) page->ClickRecieve(*this);
}
void ListItem_AccumulatePayment::ClickProduct() {
    if (const auto page = PaymentPage()) page->ClickProduct(*this);
}

// --- The steps

void AccumulatePaymentCon::Open() {
    // Done before the event is looked up, so details left open earlier disappear even if the page
    // can't start.
    ShowPart(_DetailsCon, false);
    const auto event = EventPages::Start(*this, Kind::AccumulatePayment);
    if (!event) return;
    _Text_Period->SetText(Words("AccumulatePaymentCon.Open.47.29") + EventPages::Period(*event));
    UpdateInfo();
}

// Each step goes into the plain list and, if the layout has groups, also into a pair. Rows are
// hidden first, so those without a step stay out of sight.
void AccumulatePaymentCon::SetList() {
    for (const auto& group : _ListItem_RewardGroup) ShowPart(group, false);
    for (const auto& row : _List_AccumulatePayment_Reward) ShowPart(row, false);
    int place = 0;
    for (const auto& [index, step] : PaymentSteps()) {
        // The server sends fewer steps than the table has.
        if (!Game().dic_Event_AccumulatePayment.Contains(place)) break;
        UIManager::CheckAndCreateTab(_List_AccumulatePayment_Reward, place);
        SetListItem(*_List_AccumulatePayment_Reward[place], index, place);
        ShowPart(_List_AccumulatePayment_Reward[place], true);
        // Two steps share a group: places 4 and 5 both go to group 2, as its first and second
        // half.
        const int group = place / 2;
        if (_ListItem_RewardGroup.Has(group)) SetGroupListItem(*_ListItem_RewardGroup[group], index, place);
        ++place;
    }
}
// Expects that the server's data holds this place; SetList checks that before it calls. The index
// reads the sum and picture from the table, the place tells whether the reward was taken.
void AccumulatePaymentCon::SetListItem(ListItem_AccumulatePayment& listItem, int index, int place) {
    const _TextData_AccumulatePayment& step = *PaymentSteps()[index];
    const auto event = EventPages::Running<PaymentEvent>(Kind::AccumulatePayment);
    // Paying exactly the sum is enough. Without a running event no step counts as reached.
    const bool isReached = event && event->Paid >= step._i32_AccumulatePayment;
    const bool _bReceive = Game().dic_Event_AccumulatePayment[place]->bReward;
    listItem._Arr = index;
    listItem._Text_Payment->SetText(Words("UI.EVENT.AccumulatePaymentEventCon.Accumulate") +
                                    MoneyText(step._i32_AccumulatePayment, enum_CostType::Null) +
                                    Words("UI.EVENT.AccumulatePaymentEventCon.Reward.Value"));
    listItem._Image_Product->SetSprite(
        UIManager::instance->GetSprite(step._str_IconSprite, AtlasType::BundleIconAtlas));
    EventPages::ShowClaim(listItem._Btn_Recieve, listItem._Text_Complete, EventPages::StateOf(isReached, _bReceive));
    // The badge marks a reward that can be fetched: it is off before the sum is reached and again
    // once the reward is taken.
    ShowPart(listItem._obj_Badge, isReached && !_bReceive);
}

// Called once for each half, in rising order. The first half shows its own row and hides the ones
// after it; the second starts at its own row and leaves the first alone. With three steps, group 1
// therefore shows just its first row.
void AccumulatePaymentCon::SetGroupListItem(ListItem_RewardGroup& listItem, int index, int place) {
    const auto& steps = listItem._Arr_Item_AccumulatePayment;
    const int half = place % 2;
    listItem.Object().SetActive(!steps.Empty());
    for (int i = half; i < steps.Count(); ++i) ShowPart(steps[i], i == half);
    if (steps.Has(half)) SetListItem(*steps[half], index, place);
}

void AccumulatePaymentCon::UpdateInfo() {
    const auto event = EventPages::Running<PaymentEvent>(Kind::AccumulatePayment);
    if (!event) return;
    _Text_Accumulate_Payment->SetText(Words("UI.EVENT.AccumulatePaymentEventCon.Current") +
                                      MoneyText(event->Paid, enum_CostType::Null) +
                                      Words("AccumulatePaymentCon.UpdateInfo.56.205"));
    SetList();
}

// Sends the table's index and not the place, so SetListItem must have filled the row before.
void AccumulatePaymentCon::ClickRecieve(const ListItem_AccumulatePayment& listItem) {
    EventPages::Claim(EventClaim::Payment, listItem._Arr, Kind::AccumulatePayment);
}
void AccumulatePaymentCon::ClickProduct(const ListItem_AccumulatePayment& listItem) {
    _DetailsCon->Open(listItem);
}
// The shop may refuse to open, so the page only goes when the shop closes this window: see UICon_Event::Close.
void AccumulatePaymentCon::ClickShop() {
    UIManager::instance->BaseScreenUI_->UIOpen(enum_UICon::UICon_CashShop);
}

// --- The rewards of a step

using StepReward = _TextData_AccumulatePayment::StrData;
// The inner MoneyText writes the amount, the outer one joins it to the currency's name.
static void ShowMoney(const ListItem_AccumulatePayment_Detail& row, enum_CostType money, int amount) {
    row._Text_Name->SetText(MoneyText(UIManager::instance->GetName_Goods(money), MoneyText(amount, money)));
    row._ItemIcon->SetDirectly(UIManager::instance->GetCostIconStr(money), 0, AtlasType::BundleUIAtlas);
}

static void ShowItem(const ListItem_AccumulatePayment_Detail& row, const StepReward& reward) {
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(reward.i32Index);
    // An index that the item table lacks is logged, and name and icon are emptied; otherwise the
    // row would still show the reward of a step opened before.
    if (!item) {
        Log::Info("ItemInfo 데이터에 없는 인덱스{}", reward.i32Index);
        row._Text_Name->SetText("");
        return row._ItemIcon->Init();
    }
    row._Text_Name->SetText(PiecesText(item->GetName(reward.RoundType), reward.i32Cnt));
    row._ItemIcon->SetItemIcon(reward.i32Index, reward.RoundType);
}

// The layout sets the number of rows. With 5 rows and 2 rewards, the last 3 rows get a default
// StepReward, whose type None hides them. A reward of type None in the table hides its row in the
// same way.
void AccumulatePayment_DetailsCon::Open(const ListItem_AccumulatePayment& listItem) {
    Object().SetActive(true);
    const auto& rewards = PaymentSteps()[listItem._Arr]->_List_strData;
    for (int i = 0; i < _ListItem_Detail.Count(); ++i) {
        ListItem_AccumulatePayment_Detail& row = *_ListItem_Detail[i];
        const StepReward reward = rewards.Has(i) ? rewards[i] : StepReward();
        row.Object().SetActive(reward.i32Type != StepReward::None);
        if (reward.i32Type == StepReward::None) continue;
        // Rewards given as a currency have no entry to look up among the items, so they take name
        // and icon from the UIManager; the others go through the item table.
        if (const auto money = EventPages::CurrencyOf(reward.GivenAs()))
            ShowMoney(row, *money, reward.i32Cnt);
        else
            ShowItem(row, reward);
    }
}
