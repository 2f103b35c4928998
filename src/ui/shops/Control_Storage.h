// The locker of the cash shop: what was bought waits there until the player takes it.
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
    static void ItemGainResult(); // the locker no longer has what the player has taken

    Ref<Image> Button_Type1_AllGain;
    Ref<Text> Text_All;
    Ref<::InfinitScroll> InfinitScroll;
    Ref<SceneObject> _Obj_NoneList;

private:
    List<int> list_Key; // the numbers of the places that are in use
    // What the player is taking. It is static because the newer and the older shop have a locker each, and the answer
    // may come when the other one is open.
    static inline ItemGainType _itemGainType{};
    static inline uint32_t ui32_ItemGainUnique = 0;
};

// Tells how the player can withdraw from a purchase.
class Control_Withdraw : public UICon {};
