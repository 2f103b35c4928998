// The page where things of an event are exchanged.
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
    void UpdateUI(); // how many things there are
    void SetListItem(int place, const std::shared_ptr<EventData_3>& _data);
    void ClickExchange(const Ref<ListItem_Event_Exchange>& listItem);
    void RewardResult(int goodsCnt); // how many things are left
    void ClickExplainButton();
    std::string GetExplain();

    Ref<Text> Text_EventPeriod, Text_GoodsName, Text_GoodsCnt;
    Ref<ItemIcon_New> Item_Goods;
    List<Ref<ListItem_Event_Exchange>> list_ListItem_Event_Exchange;
    const _TextData_ItemInfo_New* goodItemInfo = nullptr; // what is collected
    Ref<ListItem_Event_Exchange> tempListItem;            // of the last exchange
    int arr = 0;                                          // rows in use
    bool isRequestPending = false;                        // the window stays until the answer

    ExchangeEventCon() : Component(Steps::None) {}
};
