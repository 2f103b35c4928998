// The older window for making things: its recipes by kind and class, the chosen one with what it takes, and a bar that
// fills while it is made.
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
enum class ItemMakeUIContainer_MainTab : int32_t;

// A recipe, by the item that comes out.
class ListItem_OlderMakeItem : public ListItem_MakeItem {
public:
    void ClickListItem() override;
};

// What a recipe takes.
class ListItem_MakeItemMat : public Component {
public:
    void Click_AcquireInfo(); // where it comes from
    void Click_GoMake();      // how it is made
    void ClickInfo();

    int ItemIDX = 0;
    Ref<::ItemIcon> ItemIcon;
    Ref<Text> Text_Name, Text_Cnt;
    Ref<SceneObject> Button_Type1_AcquireInfo, Button_Type1_GoMake;

    ListItem_MakeItemMat() : Component(Steps::None) {}
};

class ItemMakeUIContainer : public Component {
public:
    void Open();
    void Close();
    void CallUIAllOff(); // all older windows close

    void ClickMainTab(int iTab);
    void GoMainTab(int iTab); // leaves the list as it is
    void ClickDetailTab(int iTab);
    void ChangeJob();
    void ClickMakeItem(int idx, const Ref<ListItem_OlderMakeItem>& row);
    void ClickMatCntControl(int iCnt);                    // so many more; 0 begins anew
    void ClickMost();                                     // as many as can be made at once
    const _TextData_ItemMakeInfo* Recipe(int item) const; // null without one

    // --- Making (ItemMakeUIContainer_Making.cpp)
    void ClickMakeTry(bool test); // begins, or calls off what has begun; a test takes and asks nothing
    void ItemMakeNetworkResult(int idx, int cnt, int sucCnt);
    void RecipeResult(int recipe, int cnt, int sucCnt); // the same by the number of the recipe
    void UIReset();                                     // the results were read

    // --- From a material
    void ClickGoMake(int idx); // to its own recipe
    void ClickAcquireInfo(int idx);
    void ItemMakeDetailViewOpen(int idx);

    int DetailTab = 0;
    int SelectedJob = 0;      // 0 all classes
    int TargetItemIDX = 0;    // 0 none
    int MakeCnt = 0;          // 0 while nothing is chosen
    bool bMakeTryBar = false; // the bar fills
    float fFillTime = 3;      // seconds

    Ref<::ItemMakeDetailView> ItemMakeDetailView;
    Ref<::ItemMakeResultContainer> ItemMakeResultContainer;
    Ref<SceneObject> Image_ItemMakeSelected, Image_TryMakeItemIcon, Image_Handle, TitleContainer, MakeEffObj, RightCon,
        MakeItemSliderCon, BtnContainer, ItemMakingCon;
    Ref<Text> Text_NotWearable; // why
    Ref<::Dropdown> Dropdown;
    List<Ref<SceneObject>> MainTabCheckmark, Button_Type1_DetailTab, Image_Active;
    List<Ref<Text>> Text_DetailTab;
    List<Ref<ListItem_OlderMakeItem>> ListItem_MakeItem;
    List<Ref<::ListItem_MakeItemMat>> ListItem_MakeItemMat;
    Ref<ScrollView> ScrollRect_ItemMake;
    Ref<ItemIcon> ItemIcon_TryMake;
    Ref<Text> Text_FailExplain, Text_TryMakeItem, Text_MakeCnt, Text_MakeTry, Text_Choose, Text_Coin;
    Ref<Slider> Slider_Progress;
    Ref<Image> Button_Type1_MakeTry;

protected:
    void Step() override;

private:
    void ReadRecipes();
    void SetMakeItemList();
    void RightConInit();
    void ShowChoice(bool isChosen);
    bool SetListItemMat(int arr, int idx, int cnt, int up); // true when there is enough
    void SetMakeCount(int wanted); // as far as so many can be made at once
    void ShowNeeds();

    // --- Making
    std::string WhyNotMake() const;
    void StopBar();
    void EndMaking(); // its button begins again
    void SetMakingBg(bool on);
    void BarReached();

    Dictionary<int, std::shared_ptr<_TextData_ItemMakeInfo>> recipes; // by what they make
    ItemMakeUIContainer_MainTab mainTab{};
    Ref<ListItem_OlderMakeItem> TargetListItemObj;
    float fFillAmount = 0;
    bool bTest = false;
};
ItemMakeUIContainer& ItemMaking(); // the window
