#include "ui/market/ExchangeCon_Recommand.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/StatFuntion.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/market/ListItem_Exchange_IndexList.h"
#include "ui/market/UICon_Exchange.h"

COMPONENT(ListItem_ExchangeCon_Recent_Regist, Component,
          FIELDS(itemicon, Image_BackGround, Text_Name, Base_Option, Text_Price, Text_Button, Image_Button, _Button,
                 Image_Favorite, IsSerch),
          ACTIONS(Click_FocusOn, ClickFavorite, ClickListItem))
COMPONENT(ListItem_ExchangeCon_Recommand, ListItem_ExchangeCon_Recent_Regist, FIELDS(), ACTIONS())
COMPONENT(ExchangeCon_Recent_Regist, Component, FIELDS(List_ListItem, On_EmptyObj, On_Loading), ACTIONS(Open, Close))
COMPONENT(ExchangeCon_Recommand, Component, FIELDS(List_ListItem, On_EmptyObj, On_Loading, ReQuestCoolTime),
          ACTIONS(Open, Close))

// --- Rows

void ListItem_ExchangeCon_Recent_Regist::Created() {
    const Ref<SceneObject> hidden = SceneObject::Create("indexList", &Object());
    hidden->SetActive(false);
    indexList = hidden->AddComponent<ListItem_Exchange_IndexList>();
}
void ListItem_ExchangeCon_Recent_Regist::Off() {
    _Data.Clear();
    Object().SetActive(false);
}
void ListItem_ExchangeCon_Recent_Regist::Set(const Trade_Item_New& NewData) {
    const int index = static_cast<int>(NewData.m_ProductID);
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    if (!row) return Off();
    _TextData = row;
    _Data = NewData;
    _Data.m_ItemInfo.iIndex = index;
    Object().SetActive(true);
    const auto item = std::make_shared<ItemLiveData_New>(_Data.m_ItemInfo);
    itemicon->SetItemIcon(item, enum_ItemIcon_Type::Only_ItemIcon);
    Image_BackGround->SetSprite(UIManager::instance->GetSprite(
        TextData_ItemInfo::GetBackGround_SpriteString_Rank(row->iItem_ItemRank), AtlasType::BundleIconAtlas));
    Text_Name->SetText(row->GetName(item->boundType));
    const std::string option = Option();
    ShowPart(Base_Option, !option.empty());
    WriteText(Base_Option, option);
    UpdateFavorite();
    ListItem_Exchange_IndexList::SetButton(Text_Price, Text_Button, Image_Button, _Button, NewData.m_dwLimitTime,
                                           NewData.m_Price);
    if (ShowsPrice()) return;
    ShowPart(Image_Button, false);
    ShowPart(Text_Price, false);
}
std::string ListItem_ExchangeCon_Recent_Regist::StatLine(bool needsPercent) const {
    const List<int>* values = _TextData->dicItem_Stats.Find(_TextData->iFirstStat);
    const int step = ItemLiveData_New(_Data.m_ItemInfo).reinforcement;
    if (!values || !values->Has(step)) return "";
    const Item_GetStr_Diff stat(_TextData->iFirstStat, (*values)[step], 0);
    return UIManager::instance->statFuntion->statString.Clear()
        .SetNeedPer(needsPercent || stat.IsNeedPerkey())
        .GetStr_Diff(stat, true);
}
std::string ListItem_ExchangeCon_Recommand::Option() const {
    return _TextData->strItem_Explain.empty() ? StatLine(false) : _TextData->GetExplain();
}
void ListItem_ExchangeCon_Recent_Regist::UpdateFavorite() {
    if (Object().ActiveSelf())
        ShowPart(Image_Favorite, indexList->_IsFavoriteOnOff(static_cast<int>(_Data.m_ProductID)));
}
void ListItem_ExchangeCon_Recent_Regist::Click_FocusOn() {
    indexList->ClickButton(static_cast<int>(_Data.m_ProductID));
}
void ListItem_ExchangeCon_Recent_Regist::ClickFavorite() {
    indexList->ClickFavorite(static_cast<int>(_Data.m_ProductID));
}
void ListItem_ExchangeCon_Recent_Regist::ClickListItem() {
    const auto market = MarketWindow();
    if (!market || !_TextData) return;
    if (IsSerch)
        market->Serch_Item_Index(_TextData->iItem_Index);
    else
        market->ClickItemIndexResult(_TextData->iItem_Index);
}

// --- What both panels do

template <typename Row>
static void Fill(const List<Ref<Row>>& rows, std::span<const Trade_Item_New> items, const Ref<SceneObject>& none) {
    bool isAny = false;
    for (int i = 0; i < rows.Count(); ++i) {
        if (static_cast<size_t>(i) < items.size())
            rows[i]->Set(items[i]);
        else
            rows[i]->Off();
        isAny |= rows[i]->Object().ActiveSelf();
    }
    ShowPart(none, !isAny);
}

// --- What was put up lately

void ExchangeCon_Recent_Regist::Open() {
    Object().SetActive(true);
    if (MarketWindow()) ReQuest_Recent_Regist();
}
void ExchangeCon_Recent_Regist::Close() {
    for (const auto& row : List_ListItem) row->Off();
    ShowPart(On_Loading, false);
    ShowPart(On_EmptyObj, false);
    Object().SetActive(false);
}
void ExchangeCon_Recent_Regist::ReQuest_Recent_Regist() {
    if (const auto market = MarketWindow()) market->ReQuest_Recent_RegistItem();
    ShowPart(On_Loading, true);
}
void ExchangeCon_Recent_Regist::SetData(std::span<const Trade_Item_New> TradeList) {
    ShowPart(On_Loading, false);
    Fill(List_ListItem, TradeList, On_EmptyObj);
}

// --- What is recommended. Within the cool-down the last ones are shown again.

bool ExchangeCon_Recommand::MayAsk() const {
    return Clock::GameTime() - LastTime >= ReQuestCoolTime;
}
void ExchangeCon_Recommand::Open() {
    Object().SetActive(true);
    if (!MarketWindow()) return;
    if (MayAsk())
        ReQuest_Recent_Regist();
    else if (BeforeData)
        SetData(List<Trade_Item_New>(*BeforeData));
}
void ExchangeCon_Recommand::Close() {
    for (const auto& row : List_ListItem) row->Off();
    ShowPart(On_Loading, false);
    ShowPart(On_EmptyObj, false);
    Object().SetActive(false);
}
void ExchangeCon_Recommand::ReQuest_Recent_Regist() {
    if (!MayAsk()) return;
    LastTime = Clock::GameTime();
    if (const auto market = MarketWindow()) {
        for (const auto& row : List_ListItem) row->Off();
        market->ReQuest_Recent_RegistItem();
    }
    ShowPart(On_Loading, true);
}
void ExchangeCon_Recommand::SetData(const List<Trade_Item_New>& TradeList) {
    ShowPart(On_Loading, false);
    BeforeData = TradeList;
    Fill(List_ListItem, {TradeList.Data(), static_cast<size_t>(TradeList.Count())}, On_EmptyObj);
}
