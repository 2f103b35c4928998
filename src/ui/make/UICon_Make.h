// Makes equipment and cooks. The recipes stand at the left, what can be made now first; at the right is the chosen one
// with its materials, of which any that will do can be picked.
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
    // --- Its life, tabs and list (UICon_Make.cpp)
    using UICon::Open;
    void Open(MakeType _Type);
    void OpenFor(int type) { Open(MakeType{type}); }
    void Close() override;
    void ClickMainTab(int tab); // of equipment: dishes have no tabs
    void ClickSubTab(int tab);
    void ClickJobDropBox();
    void GoToRecipe(int item);               // shows how an item is made, if it can be
    void Sort_MakeItemList(bool scrollInit); // lists the tab; from the top, or where it stands
    void CookSetting();                      // lists the dishes
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    // --- The chosen recipe (UICon_Make_Recipe.cpp)
    using UICon::ClickListItem;
    void ClickListItem(const Ref<SceneObject>& row, int index); // chooses a recipe
    void ClickMaterialList(const Ref<ListItem_MakeMaterial>& row);
    void CloseMaterialPanels();
    void MiniInvenOpen(int slot); // lets the player pick what fills it
    void MaterialChange(int slot, const ItemLiveData_New& item);

    // --- How many, and making them (UICon_Make_Making.cpp)
    void ValueUpdate(int index); // so many of the recipe
    void Plus(int iPlus);        // so many more
    void Minus();                // one less
    void Min();                  // a single one
    void Before();               // begins; the gauge runs first
    void DelayEndCall();         // doesn't wait for the gauge
    void ClickMakeCancel();
    void ClickShow(); // the work is shown in a window of its own, or not
    void ItemMakeResultProcess(int index, int success, int fail, int perfect);

    MakeType makeType{};
    List<Ref<Image>> Button_For; // what is made, by MakeType
    List<int> list_MakeItemID;   // the recipes of the tab
    int iMainTab = 0, curSubtabNum = 0;
    List<int> iTabIndex;              // the kinds of items that the sub tabs stand for
    int iMakeIndex = 0;               // the chosen recipe; 0 none
    List<int> TempMaterialList;       // the item that fills each slot,
    List<bool> TempMaterialBoundType; // and whether that is bound to the player
    static constexpr int MostAtOnce = Limits::MadeAtOnce;
    int iMakeCount = 1, iMakeMaxCount = MostAtOnce;
    int64_t iSaveGoobs = 0;      // the price of that many
    bool _bDropDownInit = false; // going to a recipe: the filter of classes follows

    Ref<InfinitScroll> infinitScroll;
    List<Ref<ListItem>> listItem_MakeItemList; // its rows
    List<Ref<Button>> MainTabList, SubTabList;
    List<Ref<Text>> Text_MainTab, Text_SubTab;
    List<Ref<SceneObject>> _MainTabLine, _SubTabSelect;
    Ref<SceneObject> _JobViewCon, _SubTabCon;
    Ref<Dropdown> _JobDropBox;
    Ref<Image> _Image_Selected; // frames the chosen recipe

    Ref<SceneObject> RecipeCon, Obj_NoRecipe; // everything of the chosen one, and what stands there without
    Ref<ItemIcon_New> Icon_ItemIcon;
    Ref<Text> Text_ItemName, Text_Limit, Text_LimitTime, Text_LimitLevel, Text_SuccessRate, Text_Quality, Text_Goods;
    Ref<Text> Text_Failure; // what it takes; nothing is lost where all succeed
    List<Ref<ListItem_MakeMaterial>> Material_List;
    Ref<Button> Btn_Plus, Btn_Minus, Btn_Before;
    Ref<Text> Text_Value, _Text_MakeCnt;
    Ref<SceneObject> Show_CheckMark;

    // While something is made: the cover and the gauge, and effects for how it goes.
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
    void GiveListItsRoom();
    void ShowList(const List<const Recipe*>& recipes, bool fromTop);
    void ChooseFirst();
    void ChooseFitting();
    void ChooseRecipe(int index);
    void Frame(const Ref<ListItem>& row);
    void ForgetRecipe();

    // --- The chosen recipe
    void ShowRecipe();
    void ShowLimits(const Recipe& recipe);
    void FillSlot(int slot);
    void PickOwned(const Recipe& recipe);
    void UIUpdate(const Recipe& recipe);
    void BeforeActive(const Recipe& recipe);

    // --- Making
    bool HasMaterials(bool countsLocked) const;
    bool IsTooHeavy() const;
    std::string WhyNotByRecipe(const Recipe& recipe) const; // empty where nothing stands against it
    std::string WhyNotInBag() const;                        // the same
    static bool ShowsWork();                                // as the player has chosen
    bool MaterialItem_InvenCntCheck();
    int GetMaxCreateCount() const;
    void ProgressFunc(float fProgress);
    void StopGauge();
    void EndGauge();
    void ShowResult(); // that of the last order, once
    void SendMake();
    void HideResults();
    Routine ItemMakeResultCo();

    bool bInvenCntCheck = false;                  // there is no room for what would come out
    int _iDelayMakeIndex = 0, _iDealyMakeCnt = 0; // what is being made
    RunningRoutine _ItemMakeResultCo;
    std::function<void()> unseenResult;
};
