// The panel of the item book for one entry: a description of the item, the stat for registering it, and the button for
// that.
#pragma once

#include "engine/Component.h"

class Button;
class ItemLiveData_New;
class RectTransform;
class Text;
class _TextData_ItemDogam;
class _TextData_ItemInfo_New;

class ListItem_ItemTypeInfo : public Component {
public:
    using Item = std::shared_ptr<ItemLiveData_New>;

    void ItemInfoSetting(const std::string& str_ItemName, const _TextData_ItemDogam& entry);
    void ButtonStateUpdate(); // the bag or the book has changed: shows whether the entry can be registered now
    void Click_Exchange();    // looks for the item in the market
    // The player chooses an item and confirms. If the item is enhanced, he must confirm twice.
    void Click_DogamRegist();
    void OpenItemDetail(const Item& item); // he has chosen this item: asks whether to register it
    void ConfirmRecive(bool confirm, const Item& item);
    int IDogamIdx() const; // the index of the entry; -1: none was chosen yet

    Ref<Text> Text_ItemName, Text_Ability, Text_Job, Text_Rank, Text_Expain, Text_Stat, Text_Weight, Text_Price;
    Ref<RectTransform> _RectTrListCon;
    Ref<Button> Button_DogamRegist;

    ListItem_ItemTypeInfo() : Component(Steps::None) {}

private:
    void ProbabilitySetting(const _TextData_ItemInfo_New& item); // fills the description of the item
    bool IsRegistered() const;

    const _TextData_ItemDogam* shown = nullptr; // the entry in the panel
};
