// The page of the event window where the player exchanges collected event items for products.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ItemIcon_New;
class Text;
class _TextData_ItemInfo_New;
struct EventData_3;

class ListItem_Event_Exchange : public Component {
public:
    void ClickBuy();

    std::shared_ptr<EventData_3> eventData3;
    Ref<::ItemIcon_New> ItemIcon_New;
    Ref<Text> Text_Name, Text_Limit, Text_Price;
    Ref<Image> Button_Type1_Buy, Image_Goods;
    Ref<SceneObject> Obj_Complete;

    ListItem_Event_Exchange() : Component(Steps::None) {}
};

class ExchangeEventCon : public Component {
public:
    void Open();
    void UpdateUI(); // shows how many event items the player has
    void SetListItem(ListItem_Event_Exchange& row, const std::shared_ptr<EventData_3>& _data);
    void ClickExchange(const Ref<ListItem_Event_Exchange>& listItem);
    void ClickConfirmExchangeEvent(bool bConfirm); // the answer to a question before an exchange: yes sends it
    void RewardResult();                           // called after an exchange
    void ClickExplainButton();                     // the window's button for explanations
    std::string GetExplain();

    Ref<Text> Text_EventPeriod, Text_GoodsName, Text_GoodsCnt;
    Ref<ItemIcon_New> Item_Goods;
    List<Ref<ListItem_Event_Exchange>> list_ListItem_Event_Exchange;
    const _TextData_ItemInfo_New* goodItemInfo = nullptr; // the item that players collect for this event
    Ref<ListItem_Event_Exchange> tempListItem;            // the row that was exchanged last
    bool isRequestPending = false; // the player can't leave the page until the server answers or is too late

    ExchangeEventCon() : Component(Steps::None) {}

private:
    void ShowProducts(); // in the rows that the layout has
};
