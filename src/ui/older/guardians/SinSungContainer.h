// The divine nature of a beast in the older window, with the stones that the player has for it. It only shows: the
// newer window grants it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ItemIcon_New;
class SuhoIcon;
class Text;

// A line of it.
class SinSung_Stat : public Component {
public:
    void Show(uint32_t line); // 0 hides it

    Ref<Text> Text_Stat, Text_Var;

    SinSung_Stat() : Component(Steps::None) {}
};

// A stone.
class ListItem_BuyeoItem : public Component {
public:
    void ClickItem();

    Ref<ItemIcon_New> ItemIcon;
    uint64_t ItemUnique = 0;

    ListItem_BuyeoItem() : Component(Steps::None) {}
};

class SinSungContainer : public Component {
public:
    void Open(int sinsuID, uint64_t itemUnique);
    void Close();        // back to the beast in its window
    void ItemUpdate();   // the bag has changed
    void ShowOwnLines(); // what the beast has now

    void ClickBuyeoItem(ListItem_BuyeoItem& row);
    void ClickBuyeoItemIcon(); // puts the stone back
    void ClickBuyeo();

    Ref<Text> Text_Title, Text_BuyeoItemName, Text_Max, Text_My, Text_Cost;
    Ref<SuhoIcon> SinSuIcon;
    Ref<ItemIcon_New> BuyeoItemIcon;
    List<Ref<SinSung_Stat>> SinSung_Stat_Before;
    Ref<Image> Button_Type1_SinSungBuyeo;
    List<Ref<::ListItem_BuyeoItem>> ListItem_BuyeoItem;
    Ref<SceneObject> Image_Selected, Image_NotRegist_Item;
    int OpenSinSuID = 0;
    uint64_t BuyeoItemUnique = 0;

    SinSungContainer() : Component(Steps::None) {}

private:
    void SetBuyeoItem(uint64_t unique);
    void SetBuyeoBtn(uint64_t unique);
    void SetBuyeoItemList(uint64_t unique);
};
