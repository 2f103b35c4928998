// The older window of the character: what is worn, as equipment and as jewellery, and the stats.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ItemIcon;
class StatContainer;
class Text;
enum class ItemEquipPos : int32_t;

// A place for something worn.
class Button_Equip : public Component {
public:
    void ClickSlot();

    Ref<::ItemIcon> ItemIcon;
    ::ItemEquipPos ItemEquipPos{};
    uint64_t KeyUnique = 0; // 0 nothing

    Button_Equip() : Component(Steps::None) {}
};

// The figure with its places. The first press on a thing shows its details, the second one takes it off.
class EquipContainer : public Component {
public:
    void EquipOpen();
    enum Page { Equipment, Jewellery, Tablets };
    void SetTab(Page page);
    void GoMapeTab();
    void ClickEquipItem(const Ref<::Button_Equip>& Button_Equip);
    void SetClick(int iset); // puts on another set
    void DeSelect();
    void SetEachItemSlot(int arr, uint64_t unique);

    Ref<Image> Button_1Set, Button_2Set, Image_Char1, Image_Char2;
    Ref<SceneObject> Image_Selected, Page_01, Page_02, Page_Mape;
    List<Ref<::Button_Equip>> Button_Equip;
    Ref<Text> Text_KillCnt, Text_Elile;
    uint64_t SelectUnique = 0;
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
    void Close(); // from the tablets back to the equipment first
    void CallUIAllOff();
    void SetTabBtn(bool bMape); // the button of the tablets in place of the tabs, or back

    Ref<::EquipContainer> EquipContainer;
    Ref<::StatContainer> StatContainer;
    Ref<SceneObject> Button_Equip, Button_Accessories, Button_Stat, Button_Type1_Mape;
    List<Ref<SceneObject>> Image_Tab;

    EquipStatUIContainer() : Component(Steps::None) {}

private:
    enum Tab { EquipmentTab, JewelleryTab, StatsTab }; // the tablets are a page of the first
    void MarkTab(Tab tab);
    void ShowEquipment(::EquipContainer::Page page);
    void ShowBagAgain();

    bool hidesBag = false; // the stats need its room
};
