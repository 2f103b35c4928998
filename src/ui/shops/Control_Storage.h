// The locker of the cash shop: what was bought waits there until it is taken.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class Text;
enum class ItemGainType : int32_t;

class ListItem_CashShopLocker : public ListItem {
public:
    void ClickItemGain();

    Ref<Text> Text_Name, Text_Time;
    Ref<Image> Image_Icon;
};

class Control_Storage : public UICon {
public:
    void Open() override;
    void SetLockerList();
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ItemGain(uint32_t uUnique);
    void AllItemGain();
    void ItemGainResult(); // what was asked for has been taken

    Ref<Image> Button_Type1_AllGain;
    Ref<Text> Text_All;
    Ref<::InfinitScroll> InfinitScroll;
    Ref<SceneObject> _Obj_NoneList;

private:
    List<int> list_Key; // places of the locker
    // What is being taken. Each shop has a locker, and the answer may find the other one open.
    static inline ItemGainType _itemGainType{};
    static inline uint32_t ui32_ItemGainUnique = 0;
};

// Tells how a purchase is withdrawn.
class Control_Withdraw : public UICon {};
