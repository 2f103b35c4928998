#include "ui/events/ExchangeEventCon.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Events.h"
#include "protocol/enums/EventActions.h"
#include "requests/MustWaitFor.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/events/EventPages.h"
#include "ui/events/UICon_Event.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_Event_Exchange, Component,
          FIELDS(ItemIcon_New, Text_Name, Text_Limit, Text_Price, Button_Type1_Buy, Image_Goods, Obj_Complete),
          ACTIONS(ClickBuy))
COMPONENT(ExchangeEventCon, Component,
          FIELDS(Text_EventPeriod, Text_GoodsName, Text_GoodsCnt, Item_Goods, list_ListItem_Event_Exchange),
          ACTIONS(ClickExplainButton))

using Kind = enum_EventData;

void ListItem_Event_Exchange::ClickBuy() {
    if (const auto window = Opened<UICon_Event>(enum_UICon::UICon_Event))
        window->exchangeEventCon()->ClickExchange(this);
}

void ExchangeEventCon::Open() {
    const auto event = EventPages::Start(*this, Kind::Exchange);
    if (!event) return;
    const auto& items = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
    goodItemInfo = items[event->iVar1];
    Item_Goods->SetItemIcon(goodItemInfo->iItem_Index, event->bVar3);
    Text_GoodsName->SetText(goodItemInfo->GetName(event->bVar3));
    UpdateUI();
    Text_EventPeriod->SetText(Words("ExchangeEventCon.Open.63.33") + EventPages::Period(*event));
    for (const auto& row : list_ListItem_Event_Exchange) ShowPart(row, false);
    arr = 0;
    for (const auto& [number, product] : Game().dic_Event_Exchange) {
        if (arr >= list_ListItem_Event_Exchange.Count()) break;
        SetListItem(arr++, product);
    }
}
void ExchangeEventCon::UpdateUI() {
    if (const auto event = EventPages::Running(Kind::Exchange)) Text_GoodsCnt->SetText(Amount(event->iVar2));
}

void ExchangeEventCon::SetListItem(int place, const std::shared_ptr<EventData_3>& _data) {
    UIManager::CheckAndCreateTab(list_ListItem_Event_Exchange, place);
    ListItem_Event_Exchange& row = *list_ListItem_Event_Exchange[place];
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(_data->iVar1);
    row.Object().SetActive(item != nullptr);
    if (!item) return;
    row.eventData3 = _data;
    row.Text_Name->SetText(item->GetName(_data->bVar5));
    row.Text_Limit->SetText(fmt::format("[{} / {}]", _data->iRewardVar1, _data->iRewardVar2));
    row.ItemIcon_New->SetItemIcon(_data->iVar1, _data->bVar5, _data->iVar2);
    const bool isDone = _data->iRewardVar1 >= _data->iRewardVar2;
    ShowPart(row.Obj_Complete, isDone);
    ShowPart(row.Button_Type1_Buy, !isDone);
    if (isDone) return;
    row.Image_Goods->SetSprite(
        UIManager::instance->GetSprite(goodItemInfo->strItem_Sprite, AtlasType::BundleIconAtlas));
    const auto& event = *Game().dic_Event[Kind::Exchange];
    SetUsable(row.Button_Type1_Buy,
              PriceLook::ShowPrice(row.Text_Price, Amount(_data->iVar3), event.iVar2 >= _data->iVar3));
    SetWhyDead(row.Button_Type1_Buy, ShortageText(goodItemInfo->GetName(event.bVar3), _data->iVar3, event.iVar2));
}

static void Exchange(const EventData_3& product) {
    EventPages::Claim(EventClaim::Exchange, product.m_byEventType, Kind::Exchange);
}
void ExchangeEventCon::ClickExchange(const Ref<ListItem_Event_Exchange>& listItem) {
    const auto event = EventPages::Running(Kind::Exchange);
    if (!event) return;
    if (event->iVar2 < listItem->eventData3->iVar3)
        return UIManager::instance->ConfirmWin_Type1(
            enum_BtnType::OneBtn, [](bool confirm) { EventPages::LogAnswer(confirm); },
            ShortageText(goodItemInfo->GetName(event->bVar3), listItem->eventData3->iVar3, event->iVar2,
                         "SYSTEM.ERROR.BuyError_2"));
    // The answer doesn't say what was exchanged.
    if (MustWaitFor(PROTOCOL::CM_EVENT)) return;
    tempListItem = listItem;
    isRequestPending = true;
    Requests::Ask(
        *this, [&] { Exchange(*listItem->eventData3); }, [this](RequestEnd) { isRequestPending = false; });
}
void ExchangeEventCon::RewardResult(int goodsCnt) {
    if (!tempListItem) return;
    const auto product = Game().dic_Event_Exchange.Get(tempListItem->eventData3->m_byEventType);
    const auto event = EventPages::Running(Kind::Exchange);
    if (!product || !event || !TextDataHolder::GetTextData_ItemInfo().Find(product->iVar1)) return;
    ++product->iRewardVar1;
    event->iVar2 = goodsCnt;
    isRequestPending = false;                 // the event may be over, and the window leaves it
    if (Object().ActiveInHierarchy()) Open(); // the player may look at another page by now
}

std::string ExchangeEventCon::GetExplain() {
    return ReplaceAll(Words("UI.EVENT.ExchangeEventDetail"), "|", "\n");
}
void ExchangeEventCon::ClickExplainButton() {
    EventPages::Explain(GetExplain());
}
