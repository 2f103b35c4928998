// The base of the pages that list the player's equipment by weapons, armour and jewellery, and show an item with its
// four slots for emblems.
#pragma once

#include "ui/framework/Control_UI.h"

class EmblemIcon;
class ItemIcon_New;
class ItemLiveData_New;
class ListItem_Emblem_Equip;
class UICon_Emblem;
class _TextData_ItemInfo_New;

class EmblemItemCon : public Component {
public:
    void Show(const std::shared_ptr<ItemLiveData_New>& item, const std::string& nameWithout = "");

    Ref<ItemIcon_New> itemIcon;
    Ref<Text> Text_Item;
    List<Ref<SceneObject>> Obj_Closed; // cover the closed slots
    List<Ref<EmblemIcon>> emblemIcons; // what the slots hold, with its options

    EmblemItemCon() : Component(Steps::None) {}
};

class EmblemItemPage : public Control_UI {
public:
    void Open(const Ref<UIConBase_Tab>& window) override;
    void Init() override;
    void OnClickSubtab(int tab);
    void ClickListItem(const Ref<ListItem>& row) override = 0;

protected:
    explicit EmblemItemPage(Steps steps = Steps::None) : Control_UI(steps) {}

    using Item = std::shared_ptr<ItemLiveData_New>;
    UICon_Emblem& Window() const;
    void RefreshList();
    Item At(int listArr) const { return itemDatas.Has(listArr) ? itemDatas[listArr] : nullptr; }
    static Item Owned(uint64_t unique);
    static const _TextData_ItemInfo_New* RowOf(const Item& item); // null without one

    List<Item> itemDatas;

private:
    struct Kind {
        int Weapon = -1, Place = -1; // -1: any
        bool Fits(const _TextData_ItemInfo_New& row) const;
    };
    SubTabDatas subtabDatas;
    List<DropdownInfo> dropdownInfos;
    List<Kind> kinds; // by tab
    int curSubtab = 0;
};
