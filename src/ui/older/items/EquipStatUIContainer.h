// The older window of the character: worn equipment and jewellery, and the stats.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ItemIcon;
class StatContainer;
class Text;
enum class ItemEquipPos : int32_t;

// A place where an item is worn.
class Button_Equip : public Component {
public:
    void ClickSlot();

    Ref<::ItemIcon> ItemIcon;
    ::ItemEquipPos ItemEquipPos{};
    uint64_t KeyUnique = 0; // the item that is worn here; 0: none

    Button_Equip() : Component(Steps::None) {}
};

// The character with the items that it wears. The first press on an item shows its details, the second one takes it
// off.
class EquipContainer : public Component {
public:
    enum Page { Equipment, Jewellery, Tablets };
    void SetTab(Page page); // goes to that page
    void GoMapeTab();       // the same for the tablets
    void EquipOpen();       // shows what is worn now, on the current page
    void ClickEquipItem(const Ref<::Button_Equip>& Button_Equip);
    void SetClick(int iset); // wears that set of equipment, counted from 0
    void DeSelect();
    void SetEachItemSlot(int arr, uint64_t unique); // shows the item in that place of Button_Equip

    Ref<Image> Button_1Set, Button_2Set; // Button_1Set is for the second set (1), Button_2Set for the first one (0)
    Ref<Image> Image_Char1, Image_Char2; // the character's picture on both pages
    Ref<SceneObject> Image_Selected, Page_01, Page_02, Page_Mape; // the pages in the order of Page
    List<Ref<::Button_Equip>> Button_Equip;
    Ref<Text> Text_KillCnt, Text_Elile; // how many players he has killed; how often he was exiled
    uint64_t SelectUnique = 0;          // the chosen item; 0: none
    Page CurrentTab = Equipment;

    EquipContainer() : Component(Steps::None) {}

private:
    void ShowWorn();
    void ShowTablets();
};

class EquipStatUIContainer : public Component {
public:
    void Open();
    void OpenEquip();
    void OpenAccessories();
    void OpenStat();
    void Close();               // from the page of tablets this only leads back to the equipment
    void CallUIAllOff();        // called when all older windows close
    void SetTabBtn(bool bMape); // bMape: shows the button of the tablets instead of the tabs

    Ref<::EquipContainer> EquipContainer;
    Ref<::StatContainer> StatContainer;
    Ref<SceneObject> Button_Equip, Button_Accessories, Button_Stat, Button_Type1_Mape;
    List<Ref<SceneObject>> Image_Tab;

    EquipStatUIContainer() : Component(Steps::None) {}

private:
    enum Tab { EquipmentTab, JewelleryTab, StatsTab }; // the places in Image_Tab; tablets are a page of EquipmentTab
    void MarkTab(Tab tab);
    void ShowEquipment(::EquipContainer::Page page);
    void ShowBagAgain();

    bool hidesBag = false; // the bag was open, but the stats have taken its room
};
