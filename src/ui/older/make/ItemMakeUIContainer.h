// The older window for making items: its recipes by kind and class, what the chosen recipe needs, and a bar that fills
// while the item is made.
#pragma once

#include "engine/Containers.h"
#include "ui/make/ListItem_MakeItem.h"

class Dropdown;
class Image;
class ItemIcon;
class ItemMakeDetailView;
class ItemMakeResultContainer;
class ScrollView;
class Slider;
class Text;
class _TextData_ItemMakeInfo;

// The tabs of the window.
enum class ItemMakeUIContainer_MainTab : int32_t { Weapon = 0, Armor = 1, Accessories = 2, Etc = 3, Event = 4 };

// A recipe. Its DataKey is the item that it makes.
class ListItem_OlderMakeItem : public ListItem_MakeItem {
public:
    void ClickListItem() override;
};

// A material that the recipe needs.
class ListItem_MakeItemMat : public Component {
public:
    void Click_AcquireInfo(); // shows where the material comes from
    void Click_GoMake();      // opens the material's own recipe
    void ClickInfo();         // shows the material beside the item that is worn in its place

    int ItemIDX = 0; // the material
    Ref<::ItemIcon> ItemIcon;
    Ref<Text> Text_Name, Text_Cnt;
    Ref<SceneObject> Button_Type1_AcquireInfo, Button_Type1_GoMake;

    ListItem_MakeItemMat() : Component(Steps::None) {}
};

class ItemMakeUIContainer : public Component {
public:
    void Open();
    void Close();
    void CallUIAllOff(); // called when all older windows close

    void ClickMainTab(int iTab);                          // iTab: an ItemMakeUIContainer_MainTab
    void GoMainTab(int iTab);                             // shows the tab's buttons, but doesn't change the list
    void ClickDetailTab(int iTab);                        // iTab: the place of the button; lists the items of that kind
    void ChangeJob();                                     // the player has chosen another class in the list
    void ClickMakeItem(int idx);                          // chooses the item to make, if it is in the list
    void ClickMatCntControl(int iCnt);                    // iCnt: how many more to make; 0 sets the count back to 1
    void ClickMost();                                     // as many as can be made at once
    void ShowNeeds();                                     // the materials and the price for MakeCnt items
    const _TextData_ItemMakeInfo* Recipe(int item) const; // null when there is no recipe for the item

    // --- Making (ItemMakeUIContainer_Making.cpp)
    void ClickMakeTry(); // begins, or calls the making off
    void TestMaking();   // for developers: fills the bar and shows an invented result, without asking the server
    // The server's answer. idx: the item; cnt: how many tries were made, of which sucCnt succeeded
    void ItemMakeNetworkResult(int idx, int cnt, int sucCnt);
    void UIReset(); // the player has seen the results

    // --- The buttons of a material
    void ClickGoMake(int idx); // opens the recipe for this material
    void ClickAcquireInfo(int idx);
    void ItemMakeDetailViewOpen(int idx);

    int DetailTab = 0;     // the chosen kind, from 0
    int TargetItemIDX = 0; // the chosen item; 0: none
    int MakeCnt = 0;       // how many to make; 0 while no item is chosen

    Ref<::ItemMakeDetailView> ItemMakeDetailView;
    Ref<::ItemMakeResultContainer> ItemMakeResultContainer;
    Ref<SceneObject> Image_ItemMakeSelected, Image_TryMakeItemIcon, Image_Handle, TitleContainer, MakeEffObj, RightCon,
        MakeItemSliderCon, BtnContainer, ItemMakingCon;
    Ref<Text> Text_NotWearable; // why the player can't wear the item
    Ref<::Dropdown> Dropdown;
    List<Ref<SceneObject>> MainTabCheckmark, Button_Type1_DetailTab, Image_Active;
    List<Ref<Text>> Text_DetailTab;
    List<Ref<ListItem_OlderMakeItem>> ListItem_MakeItem;
    List<Ref<::ListItem_MakeItemMat>> ListItem_MakeItemMat;
    Ref<ScrollView> ScrollRect_ItemMake;
    Ref<ItemIcon> ItemIcon_TryMake;
    Ref<Image> Count_One, Count_Less, Count_More, Count_Ten, Count_Most;
    Ref<Text> Text_FailExplain, Text_TryMakeItem, Text_MakeCnt, Text_MakeTry, Text_Coin;
    Ref<Slider> Slider_Progress;
    Ref<Image> Button_Type1_MakeTry;

protected:
    void Step() override;

private:
    List<int> ItemsOf(int kind) const; // the items of this main tab that the chosen class can make
    void SetMakeItemList();            // lists the items of the chosen kind
    void RightConInit();               // no item is chosen
    void SetMakeCount(int wanted);     // wanted: reduced to the number that can be made at once

    // --- Making
    std::string WhyNotMake() const;
    void StartBar();
    void StopBar(); // the button can begin anew
    void SetMakingBg(bool on);
    void BarReached();

    ItemMakeUIContainer_MainTab mainTab{};
    std::optional<float> fFillAmount; // of the bar, from 0 to 1; empty while nothing is being made
    bool bTest = false;               // the bar was started by TestMaking
    bool bMakeTryBar() const { return fFillAmount.has_value(); }
};
ItemMakeUIContainer& ItemMaking(); // the window for making items
