// The page of the event window with rewards for money spent: a step for each sum, and a panel that lists its rewards.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class ItemIcon_New;
class Text;

class ListItem_AccumulatePayment : public Component {
public:
    void ClickRecive();
    void ClickProduct();

    Ref<Image> _Btn_Recieve, _Image_Product;
    Ref<Text> _Text_Payment;
    Ref<SceneObject> _Text_Complete, _obj_Badge;
    int _Arr = 0; // the step's index in the table

    ListItem_AccumulatePayment() : Component(Steps::None) {}
};

// Two steps beside each other.
class ListItem_RewardGroup : public Component {
public:
    List<Ref<ListItem_AccumulatePayment>> _Arr_Item_AccumulatePayment;

    ListItem_RewardGroup() : Component(Steps::None) {}
};

class ListItem_AccumulatePayment_Detail : public Component {
public:
    Ref<Text> _Text_Name;
    Ref<ItemIcon_New> _ItemIcon;

    ListItem_AccumulatePayment_Detail() : Component(Steps::None) {}
};

class AccumulatePayment_DetailsCon : public UICon {
public:
    using UICon::Open;
    void Open(const ListItem_AccumulatePayment& listItem);

    List<Ref<ListItem_AccumulatePayment_Detail>> _ListItem_Detail; // a step has up to four rewards
};

class AccumulatePaymentCon : public Component {
public:
    void Open();
    void UpdateInfo(); // shows how much the player has paid, and the steps
    void SetList();
    // index: the step's key in the table. place: its position in the server's list, from 0.
    void SetListItem(ListItem_AccumulatePayment& listItem, int index, int place);
    // Shows the step in its half of the group: the first one for an even place.
    void SetGroupListItem(ListItem_RewardGroup& listItem, int index, int place);
    void ClickRecieve(const ListItem_AccumulatePayment& listItem);
    void ClickProduct(const ListItem_AccumulatePayment& listItem);
    void ClickShop();

    Ref<Text> _Text_Period, _Text_Accumulate_Payment;
    List<Ref<ListItem_AccumulatePayment>> _List_AccumulatePayment_Reward;
    List<Ref<ListItem_RewardGroup>> _ListItem_RewardGroup; // shows the same steps once more, as many as it has room for
    Ref<AccumulatePayment_DetailsCon> _DetailsCon;

    AccumulatePaymentCon() : Component(Steps::None) {}
};
