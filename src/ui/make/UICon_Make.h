// The window in which the player makes equipment and cooks. The left side lists the recipes; those that can be made now
// come first. The right side shows the chosen recipe with its materials. Where several materials fit, the player can
// choose one.
#pragma once

#include "protocol/Limits.h"
#include "ui/framework/UICon.h"

class Button;
class Dropdown;
class Image;
class InfinitScroll;
class ItemIcon_New;
class ItemLiveData_New;
class ListItem_MakeMaterial;
class RectTransform;
class Text;
class _TextData_ItemMakeInfo_New;
enum class MakeType : int32_t;

class UICon_Make : public UICon {
public:
    // --- Opening, tabs and list (UICon_Make.cpp)
    using UICon::Open;
    void Open(MakeType _Type);
    void OpenFor(int type) { Open(MakeType{type}); }
    void Close() override;
    void ClickMainTab(int tab); // only for equipment, since dishes have no tabs
    void ClickSubTab(int tab);
    void ClickJobDropBox();                                    // shows only recipes for the chosen class
    void GoToRecipe(const _TextData_ItemMakeInfo_New& recipe); // any but those of dishes
    void ChooseRecipe(int index);                              // if the open tabs list it
    void Refill(bool fromTop); // fills the list anew; if not from the top, the player sees the same part of it
    void MaterialsUsed();      // called after items were made: the list has another order then
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    // --- The chosen recipe (UICon_Make_Recipe.cpp)
    using UICon::ClickListItem;
    void ClickListItem(const Ref<SceneObject>& row, int index);    // chooses a recipe
    void ClickMaterialList(const Ref<ListItem_MakeMaterial>& row); // opens the panel of that material, or closes it
    void CloseMaterialPanels();
    void MiniInvenOpen(int iSelectIndex);                        // lets the player choose the material for that slot
    void MaterialChange(int slot, const ItemLiveData_New& item); // he has chosen it
    List<int> ChosenItems() const;                               // the item index of the material in each slot
    void ShowMeans();                                            // shows what the player can make by now

    // --- How many, and making them (UICon_Make_Making.cpp)
    void ValueUpdate(int times); // sets how many times the recipe will be made
    void Plus(int iPlus);        // that many more
    void Minus();                // one less
    void Min();                  // only once
    void Before();               // pays for the items, and begins to make them
    void DelayEndCall();         // skips the gauge
    void ClickMakeCancel();      // stops the gauge, so that nothing is made
    void ClickShow();            // switches between the gauge here and a window that shows the work
    // The server's answer. index: the recipe; then how often it went well, failed, or went very well
    void ItemMakeResultProcess(int index, int success, int fail, int perfect);

    MakeType makeType{};
    List<Ref<Image>> Button_For; // the buttons for equipment and for cooking, by MakeType
    List<int> list_MakeItemID;   // the recipes in the list
    int iMainTab = 0, curSubtabNum = 0;
    List<int> iTabIndex; // the kind of items of each sub tab
    int iMakeIndex = 0;  // the chosen recipe; 0 for none
    struct ChosenMaterial {
        int Item = 0;                       // item index
        bool TempMaterialBoundType = false; // is it bound to the player?
    };
    List<ChosenMaterial> TempMaterialList; // what is chosen for each slot of the recipe
    static constexpr int MostAtOnce = Limits::MadeAtOnce;
    int iMakeCount = 1, iMakeMaxCount = MostAtOnce; // how many times the recipe will be made, and can be at most
    int64_t iSaveGoobs = 0;                         // the price for iMakeCount times
    bool _bDropDownInit = false;                    // the filter offers the classes

    Ref<InfinitScroll> infinitScroll;
    List<Ref<ListItem>> listItem_MakeItemList; // the rows of the list
    List<Ref<Button>> MainTabList, SubTabList;
    List<Ref<Text>> Text_MainTab, Text_SubTab;
    List<Ref<SceneObject>> _MainTabLine, _SubTabSelect;
    Ref<SceneObject> _JobViewCon, _SubTabCon;
    Ref<Dropdown> _JobDropBox;
    Ref<Image> _Image_Selected; // frames the chosen recipe

    Ref<SceneObject> RecipeCon, Obj_NoRecipe; // everything about the chosen recipe, and what is shown if there is none
    Ref<ItemIcon_New> Icon_ItemIcon;
    Ref<Text> Text_ItemName, Text_Limit, Text_LimitTime, Text_LimitLevel, Text_SuccessRate, Text_Quality, Text_Goods;
    Ref<Text> Text_Failure; // what the player loses if it fails; empty if it can't fail
    List<Ref<ListItem_MakeMaterial>> Material_List;
    Ref<Button> Btn_Plus, Btn_PlusTen, Btn_Most, Btn_Least, Btn_Minus, Btn_Before;
    Ref<Text> Text_Value, _Text_MakeCnt;
    Ref<SceneObject> Show_CheckMark;

    // Shown while something is made: the cover, the gauge, and effects for the result.
    Ref<SceneObject> _MakeDelayLock, _MakeDelayCon;
    Ref<RectTransform> _MakeProgressGlow, _MakeProgressMask;
    Ref<SceneObject> _MakeReadyEff, _MakeReadyEnergyEff, _MakeHuseSuccessEff, _MakeSuccessEff, _MakeFailEff,
        _MakeBackEff;

protected:
    void Created() override;

private:
    using Recipe = _TextData_ItemMakeInfo_New;

    // --- Tabs and list
    void ShowSubTabs();
    void ShowSubTab(int tab); // chooses no recipe yet
    void GiveListItsRoom();
    void Sort_MakeItemList(bool scrollInit); // for equipment
    void CookSetting(bool fromTop);          // for dishes
    void ShowList(const List<const Recipe*>& recipes, bool fromTop);
    void ChooseFirst();
    void ForgetRecipe();

    // --- The chosen recipe
    void ShowRecipe();
    void ShowLimits(const Recipe& recipe);
    void FillSlot(int slot);
    void PickOwned(const Recipe& recipe);
    void UIUpdate(const Recipe& recipe);     // writes the chance, the price and how many times
    void ShowButtons(const Recipe& recipe);  // shows which can be pressed
    void BeforeActive(const Recipe& recipe); // the same; if the bag has no room for the items, a message also says so

    // --- Making
    bool MaterialItem_InvenCntCheck(const Recipe& recipe) const; // whether the bag has the materials
    int GetMaxCreateCount(const Recipe& recipe) const; // how many times its limit and the materials allow; at least 1
    bool IsTooHeavy(const Recipe& recipe) const;
    std::string WhyNotByRecipe(const Recipe& recipe) const; // why the recipe can't be made; empty if it can
    std::string WhyNotInBag(const Recipe& recipe) const;    // why the bag doesn't allow it; empty if it does
    std::string WhyNot(const Recipe& recipe) const;         // any of these reasons, or a lack of money
    static bool ShowsWork();            // true if the player wants to see the work in a window of its own
    void Begin();                       // runs the gauge, here or in that window
    void ProgressFunc(float fProgress); // moves the gauge to there, step by step, and then sends the request
    void StopGauge();
    void EndGauge();
    void ShowResult(); // shows the result of the last order, if it hasn't been shown yet
    void SendMake();
    void HideResults();
    Routine ItemMakeResultCo();

    int _iDelayMakeIndex = 0, _iDealyMakeCnt = 0; // the recipe that is being made, and how many times
    List<int> materialsInWork;                    // and from what: see ChosenItems
    RunningRoutine _ItemMakeResultCo;
    std::function<void()> unseenResult; // shows the result of the last order; empty once that was shown
};
