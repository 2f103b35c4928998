/*
 * Finds market items by name and edits the settings that narrow the market's lists. For names,
 * Initialize gathers the items that the current market trades, each change of the text filters
 * them into Lst_ItemIndex, and a clicked row hands its item index to the market window. The
 * settings panel works on values of its own, which reach the searches only through ClickOK.
 */
#include "ui/market/ExchangeCon_Search.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthLimits.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/widgets/DualHandleSlider.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/market/MarketRules.h"
#include "ui/market/UICon_Exchange.h"

#include <numeric>

COMPONENT(ListItem_Exchange_SearchName, ListItem, FIELDS(itemicon, Text_Name), ACTIONS(ClickListItem))
COMPONENT(ExchangeCon_Search, UICon, FIELDS(_inputField, _infinitScroll, Obj_Conter_Text, Text_Conter_Text),
          ACTIONS(OnValueChange, OnEndEdit))
COMPONENT(ExchangeCon_SarchSetting, UICon, FIELDS(_ReinforceSlider, _Text_EmblemCount, Button_Fewer, Button_More),
          ACTIONS(ClickOK, ClickReset, ClickMoreSlots, ClickFewerSlots))

static Ref<UICon_Exchange> ShownMarket() {
    return Opened<UICon_Exchange>(enum_UICon::UICon_Exchange);
}

// --- By name

void ExchangeCon_Search::Initialize() {
    if (const auto market = ShownMarket()) {
        // The gathered names are kept until the tab differs, so this comparison must come before
        // the new tab is stored. An emptied dictionary is what makes the code below gather them
        // again.
        if (_ZoneTab != market->ZoneTab) CanTradeItem.Clear();
        _ZoneTab = market->ZoneTab;
    }
    if (!CanTradeItem.Empty()) return;
    for (const auto& [index, row] : TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New)
        if (MarketRules::IsTraded(_ZoneTab, index, false)) CanTradeItem.Set(index, {row->GetName(false), index});
}
void ExchangeCon_Search::Open() {
    UICon::Open();
    _inputField->SetSilently("");
    // The field was emptied silently, so this call is what clears the old results and brings back
    // the message.
    OnValueChange("");
}
void ExchangeCon_Search::Close() {
    UICon::Close();
}
void ExchangeCon_Search::OnValueChange(const std::string& str) {
    Lst_ItemIndex.Clear();
    // An empty text finds nothing instead of listing every item, and it gets a message of its own
    // below.
    if (!str.empty())
        for (const auto& [index, item] : CanTradeItem)
            if (IsFoundBy(item.ItemName, str)) Lst_ItemIndex.Add(item.itemIndex);
    Text_Conter_Text->SetText(Words(str.empty() ? "UI.EXCHANGE.ERROR.MSG.10" : "UI.EXCHANGE.ERROR.MSG.9"));
    ShowPart(Obj_Conter_Text, Lst_ItemIndex.Empty());
    _infinitScroll->ScrollListSet(Lst_ItemIndex.Count());
}
void ExchangeCon_Search::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_Exchange_SearchName>();
    ShowPart(row, Lst_ItemIndex.Has(listArr));
    if (!Lst_ItemIndex.Has(listArr)) return;
    row->ListArr = listArr;
    row->Set(Lst_ItemIndex[listArr]);
}
void ExchangeCon_Search::ClickListItem(const Ref<SceneObject>& listItem) {
    const auto row = listItem->GetComponent<ListItem_Exchange_SearchName>();
    if (const auto market = ShownMarket()) market->Serch_Item_Index(row->DataKey);
    Close();
}

void ListItem_Exchange_SearchName::Set(int index) {
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(index);
    Object().SetActive(item != nullptr);
    DataKey = item ? index : 0;
    // An unknown index hides the row and resets its key and icon, so that a reused row doesn't
    // keep the item it showed before.
    if (!item) return itemicon->Init();
    itemicon->SetItemIcon(index);
    Text_Name->SetText(item->GetName(false));
}
void ListItem_Exchange_SearchName::ClickListItem() {
    if (const auto market = ShownMarket()) market->_exchangeCon_Search->ClickListItem(&Object());
}

// --- Settings

ExchangeFilter::ExchangeFilter() : _iMaxReinforce(GameMain::Instance ? Game().MAX_REINFORCEMENT() : 0) {}

void ExchangeCon_SarchSetting::Open() {
    UICon::Open();
    _ReinforceSlider->SetValue(_ExchangeFilter._iMinReinforce, _ExchangeFilter._iMaxReinforce);
    // The counts are edited in a copy. Closing without ClickOK leaves the searches as they were,
    // and the next opening reads the kept values again.
    emblems = Game().networkMain->EmblemSlotSelected;
    ShowEmblems();
}
void ExchangeCon_SarchSetting::Close() {
    UICon::Close();
}
void ExchangeCon_SarchSetting::ClickOK() {
    // The handles' positions are rounded to whole levels, so 2.6 becomes 3.
    _ExchangeFilter._iMinReinforce = RoundToInt(_ReinforceSlider->CurMinValue());
    _ExchangeFilter._iMaxReinforce = RoundToInt(_ReinforceSlider->CurMaxValue());
    Game().networkMain->EmblemSlotSelected = emblems;
    // The refresh asks for the list again, so both settings have to be stored before it.
    if (const auto market = ShownMarket()) market->ClickRefresh();
    Close();
}
void ExchangeCon_SarchSetting::ClickReset() {
    _ReinforceSlider->SetReset();
    emblems.fill(0);
    ShowEmblems();
}
int ExchangeCon_SarchSetting::Slots() const {
    return std::accumulate(emblems.begin(), emblems.end(), 0);
}
void ExchangeCon_SarchSetting::ClickMoreSlots(int shape) {
    // The limit applies to all shapes together: counts of 1, 0, 2, 0 use up 3 slots. A shape
    // outside the array makes at() throw.
    if (Slots() < Limits::EmblemSlots) ++emblems.at(shape);
    ShowEmblems();
}
void ExchangeCon_SarchSetting::ClickFewerSlots(int shape) {
    if (emblems.at(shape) > 0) --emblems.at(shape);
    ShowEmblems();
}
// Any change redraws all shapes, because reaching the total limit makes every button for more
// slots pale. The three lists run in parallel by shape, so each needs an entry for every count
// text, and there can be at most 4.
void ExchangeCon_SarchSetting::ShowEmblems() {
    for (int i = 0; i < _Text_EmblemCount.Count(); ++i) {
        _Text_EmblemCount[i]->SetText(ToText(emblems.at(i)));
        SetPale(Button_Fewer[i], emblems.at(i) <= 0);
        SetPale(Button_More[i], Slots() >= Limits::EmblemSlots);
    }
}
