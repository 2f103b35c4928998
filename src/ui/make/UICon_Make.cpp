/*
 * Runs the window in which the player picks a recipe, for equipment or for dishes, and has it
 * made. A main tab determines the sub tabs, a sub tab and the class filter determine the list, and
 * list_MakeItemID holds the recipes in the order in which SetListItem puts them into rows. Each
 * step reads what the one before has left in iMainTab, iTabIndex and curSubtabNum, so the order of
 * the calls matters. iMakeIndex is the chosen recipe, or 0 while there is none.
 */
#include "ui/make/UICon_Make.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/WindowRules.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemMarks.h"
#include "ui/make/ListItem_MakeItem.h"
#include "ui/make/Recipes.h"

COMPONENT(UICon_Make, UICon,
          FIELDS(infinitScroll, MainTabList, SubTabList, _SubTabCon, Text_MainTab, _MainTabLine, _JobViewCon,
                 _JobDropBox, _Image_Selected, RecipeCon, Obj_NoRecipe, Icon_ItemIcon, Text_ItemName, Text_Limit,
                 Text_LimitTime, Text_LimitLevel, Text_SuccessRate, Text_Quality, Text_Failure, Text_Goods,
                 Material_List, Btn_Plus, Btn_PlusTen, Btn_Most, Btn_Least, Btn_Minus, Btn_Before, Text_Value,
                 _Text_MakeCnt, _MakeDelayLock, _MakeDelayCon, _MakeProgressGlow, _MakeProgressMask, _MakeReadyEff,
                 _MakeReadyEnergyEff, _MakeHuseSuccessEff, _MakeSuccessEff, _MakeFailEff, _MakeBackEff, Show_CheckMark,
                 Button_For),
          ACTIONS(OpenFor, ClickMainTab, ClickSubTab, ClickJobDropBox, Plus, Minus, Min, Before, ClickMakeCancel,
                  DelayEndCall, ClickShow))

static const bool followsMeans = WindowKinds::RefreshesWith<UICon_Make>(
    {Refresh::Items, Refresh::Level}, enum_UICon::UICon_Make, [](UICon_Make& window) { window.ShowMeans(); });

// The recipes of a main tab of equipment, or those for dishes.
static List<const _TextData_ItemMakeInfo_New*> RecipesOf(int type) {
    // For equipment the type is also the number of the main tab. The recipes keep the order of the
    // table, on which the sub tabs and the sorting build, and the pointers lead into the table
    // itself.
    List<const _TextData_ItemMakeInfo_New*> recipes;
    for (const auto& [index, recipe] : TextDataHolder::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_New)
        if (recipe->iMakeItem_Type == type) recipes.Add(recipe);
    return recipes;
}

// --- Opening and closing

void UICon_Make::Created() {
    // The place in the list is the slot of the recipe, so that a row can say for which slot
    // another material is wanted.
    for (int i = 0; i < Material_List.Count(); ++i) Material_List[i]->Slot = i;
}
void UICon_Make::Open(MakeType _Type) {
    // Where the server hides this window, one half of it is still open: cooking or equipment.
    const MakeType left = Game().isCook ? MakeType::Cook : MakeType::Equipment;
    // With isCook set and the window hidden, a call for equipment ends here, before anything has
    // changed.
    if (_Type != left && IsHiddenByServer(enum_UICon::UICon_Make)) return;
    UICon::Open();
    makeType = _Type;
    for (int i = 0; i < Button_For.Count(); ++i) SetChosen(Button_For[i], i == ToInt(_Type));
    ShowPart(Show_CheckMark, ShowsWork());
    // Dishes start without a choice, since only the tabs choose a first row. Without this, the
    // recipe from the last visit would stay chosen.
    ForgetRecipe();
    // The exchange gives back the old value, so the dropdown is filled only at the first opening.
    if (!std::exchange(_bDropDownInit, true)) Game().SetJobDropdown(_JobDropBox);
    const int tabs = TextDataHolder::GetTextData_ItemMakeInfo_New().dic_OpenTab.Count();
    for (int i = 0; i < MainTabList.Count(); ++i) {
        // Open runs many times on the same buttons. Without the removal, each opening would add
        // another call for one click.
        MainTabList[i]->OnClick.RemoveAdded();
        MainTabList[i]->OnClick.Add([this, i] { ClickMainTab(i); });
        ShowPart(MainTabList[i], i < tabs);
    }
    EndGauge();
    HideResults();
    if (makeType == MakeType::Cook) {
        constexpr int None = -1;
        PaintTabs(Text_MainTab, _MainTabLine, None); // the tabs are those of equipment
        GiveListItsRoom();
        Refill(true);
    } else
        ClickMainTab(0);
    Game().networkMain->SendMakeItemCountList();
}
void UICon_Make::Close() {
    ShowResult(); // shows the result of the last order, if the player closes the window before it was shown
    EndGauge();
    HideResults();
    CloseMaterialPanels();
    UICon::Close();
}
void UICon_Make::ForgetRecipe() {
    // The rows compare their keys with this, so 0 also leaves none of them marked.
    iMakeIndex = 0;
    ShowPart(RecipeCon, false);
    ShowPart(Obj_NoRecipe, true);
    ShowPart(_Image_Selected, false);
}

// --- Tabs

void UICon_Make::ClickMainTab(int tab) {
    // Dishes have no tabs, so a click meant for equipment must not replace their list.
    if (makeType != MakeType::Equipment) return;
    PaintTabs(Text_MainTab, _MainTabLine, tab);
    // Set before the next two calls, because both read it.
    iMainTab = tab;
    ShowSubTabs();
    GiveListItsRoom();
    // Back to the first entry before ShowSubTab filters the list by it, and silently, so that this
    // doesn't count as a choice by the player.
    _JobDropBox->SetSilently(0);
    ShowSubTab(0);
    ChooseFirst();
}
// Dishes have no tabs, and only some tabs have a filter for classes. The list takes the room of what is hidden.
void UICon_Make::GiveListItsRoom() {
    constexpr int TabsWithClasses = 3; // weapons, armour and jewellery
    constexpr float TabsWidth = 202, FilterHeight = 60;
    const bool hasTabs = makeType == MakeType::Equipment, hasClasses = hasTabs && iMainTab < TabsWithClasses;
    ShowPart(_JobViewCon, hasClasses);
    ShowPart(_SubTabCon, hasTabs);
    // With tabs and filter both offsets are 0. On tab 3 or later the list grows upwards by 60, and
    // for dishes also to the left by 202.
    RectTransform& list = *infinitScroll->Object().Rectangle();
    list.SetOffsetMin({hasTabs ? 0 : -TabsWidth, 0});
    list.SetOffsetMax({0, hasClasses ? 0 : FilterHeight});
}
// The sub tabs are in the order of their first recipes.
void UICon_Make::ShowSubTabs() {
    // Leads from the place of a sub tab to its type: recipes of the types 7, 7, 3 give two tabs, 7
    // at place 0 and 3 at place 1.
    iTabIndex.Clear();
    for (const Recipe* recipe : RecipesOf(iMainTab))
        if (!iTabIndex.Contains(recipe->iMakeItem_SubType)) iTabIndex.Add(recipe->iMakeItem_SubType);
    // The first call gets the highest place, the second the number of tabs: 3 and 4 for four sub
    // tabs.
    UIManager::CheckAndCreateTab(SubTabList, iTabIndex.Count() - 1);
    UIManager::ActiveTab(SubTabList, iTabIndex.Count());
    Text_SubTab.Clear();
    _SubTabSelect.Clear();
    for (int i = 0; i < iTabIndex.Count(); ++i) {
        // The buttons serve every main tab in turn, so the click from the last one has to go.
        SubTabList[i]->OnClick.Clear();
        SubTabList[i]->OnClick.Add([this, i] { ClickSubTab(i); });
        Text_SubTab.Add(SubTabList[i]->Object().GetComponentInChildren<Text>(true));
        Text_SubTab[i]->SetText(TextData_ItemInfo::GetString_DetailType(iTabIndex[i]));
        _SubTabSelect.Add(SubTabList[i]->Object().FindChild("Image_SubTabSelected"));
    }
}
void UICon_Make::ClickSubTab(int tab) {
    // Showing and choosing are separate, because ClickMainTab does more in between and chooses
    // only once.
    ShowSubTab(tab);
    ChooseFirst();
}
void UICon_Make::ShowSubTab(int tab) {
    curSubtabNum = tab;
    PaintTabs(Text_SubTab, _SubTabSelect, tab);
    CloseMaterialPanels();
    Refill(true);
}
void UICon_Make::ClickJobDropBox() {
    // Another class means another list, so the present sub tab is filled anew and its first recipe
    // chosen.
    ClickSubTab(curSubtabNum);
}

void UICon_Make::GoToRecipe(const Recipe& recipe) {
    // Must come first, since ClickMainTab ignores calls while dishes are shown. The tab clicks
    // each choose their own first recipe, and the last call replaces that with the wanted one.
    if (makeType != MakeType::Equipment) Open(MakeType::Equipment);
    ClickMainTab(recipe.iMakeItem_Type);
    ClickSubTab(iTabIndex.IndexOf(recipe.iMakeItem_SubType));
    ChooseRecipe(recipe.iMakeItem_Index);
}
void UICon_Make::ChooseRecipe(int index) {
    const int place = list_MakeItemID.IndexOf(index);
    // A recipe that isn't in the present list leaves the choice as it is.
    if (place < 0) return;
    // Scrolling comes before the search, because the rows are reused and the wanted recipe may not
    // be in one yet. The scroll list counts from 1 here, so place 0 is asked for as 1.
    infinitScroll->Go_ScrollView_Align_For_WantDataCount(place + 1);
    // Hidden rows are passed over, as they can still carry the key of a recipe they showed
    // earlier.
    for (const Ref<ListItem>& shown : listItem_MakeItemList)
        if (shown->Object().ActiveSelf() && shown->DataKey == index) return ClickListItem(&shown->Object(), index);
}

// --- The list

void UICon_Make::Refill(bool fromTop) {
    if (makeType == MakeType::Cook)
        CookSetting(fromTop);
    else
        Sort_MakeItemList(fromTop);
}
// Recipes that can be made now come first. In both parts, those with higher ranks come first.
void UICon_Make::Sort_MakeItemList(bool scrollInit) {
    struct Entry {
        const Recipe* What;
        bool CanMake;
        int Rank;
    };
    // Whether a recipe can be made is worked out once for each, since it searches the bag and the
    // sorting compares many times.
    List<Entry> entries;
    for (const Recipe* recipe : RecipesOf(iMainTab)) {
        if (iTabIndex.IndexOf(recipe->iMakeItem_SubType) != curSubtabNum) continue;
        if (!Game().IsForChosenJob(_JobDropBox, recipe->iMakeItem_Job)) continue;
        const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(recipe->iMakeItem_SuccessIndex);
        // An item without a row counts as rank 0.
        entries.Add({recipe, Recipes::CanMake(*recipe), item ? item->iItem_ItemRank : 0});
    }
    // A recipe of rank 2 that can be made stands before one of rank 5 that can't. The sort is
    // stable, so equals keep the order of the table.
    std::stable_sort(entries.begin(), entries.end(), [](const Entry& a, const Entry& b) {
        return a.CanMake != b.CanMake ? a.CanMake : a.Rank > b.Rank;
    });
    List<const Recipe*> recipes;
    for (const Entry& entry : entries) recipes.Add(entry.What);
    ShowList(recipes, scrollInit);
}
void UICon_Make::CookSetting(bool fromTop) {
    // Dishes aren't sorted and keep the order of the table.
    ShowList(RecipesOf(Recipe::Dishes), fromTop);
}
// Called when the result is closed. Recipes may now lack materials, so the order and the shading
// of the rows have to be worked out again.
void UICon_Make::MaterialsUsed() {
    ValueUpdate(1);
    Refill(makeType == MakeType::Cook); // the player sees the same part only of equipment
}
void UICon_Make::ShowList(const List<const Recipe*>& recipes, bool fromTop) {
    // The numbers must be complete before the scroll list is told how many there are, since
    // SetListItem reads them by place.
    list_MakeItemID.Clear();
    for (const Recipe* recipe : recipes) list_MakeItemID.Add(recipe->iMakeItem_Index);
    if (fromTop)
        infinitScroll->ScrollListSet(list_MakeItemID.Count());
    else
        infinitScroll->RefreshListItem(list_MakeItemID.Count(), true);
    listItem_MakeItemList = infinitScroll->list_ListItem;
}
void UICon_Make::ChooseFirst() {
    // Looks for the visible row at place 0. If the list is empty, the recipe shown beside it is
    // taken away as well.
    for (const Ref<ListItem>& row : listItem_MakeItemList)
        if (row->Object().ActiveSelf() && row->ListArr == 0 && !list_MakeItemID.Empty())
            return ClickListItem(&row->Object(), row->DataKey);
    ForgetRecipe();
}

void UICon_Make::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_MakeItem>();
    // A place beyond the list or an unknown recipe gives null, and the row is hidden.
    const Recipe* recipe = row && list_MakeItemID.Has(listArr) ? Recipes::Find(list_MakeItemID[listArr]) : nullptr;
    if (!recipe) return ShowPart(listItem, false);
    row->ListArr = listArr;
    row->DataKey = recipe->iMakeItem_Index;
    ShowPart(row, true);
    const int item = recipe->iMakeItem_SuccessIndex;
    row->ItemIcon->SetItemIcon(item, recipe->iMakeItem_SuccessBoundType);
    row->ItemIcon->_ItemMarks->HideWearMarks(); // they would look as if it couldn't be made
    row->Text_Name->SetText(Recipes::NameOf(*recipe, item, recipe->Terms().Pieces));
    ShowPart(row->_Image_Filter, !Recipes::CanMake(*recipe));
    // Everyone has level 1, so it isn't mentioned.
    ShowPart(row->Text_Level, recipe->iLimitLevel > 1);
    // Named, since the item has another level for wearing it.
    WriteText(row->Text_Level, Words("UI.MAKE.LEVEL") + OpensAtText(recipe->iLimitLevel));
    TextColours::PaintNeed(row->Text_Level, Recipes::HasLevel(*recipe), enum_TextColor::Gray);
    // The whole list shares one mark. This is called for rows that aren't chosen, too, since a
    // reused row may still have it from its earlier recipe.
    PutIntoRow(_Image_Selected->Object(), row->Object(), row->DataKey == iMakeIndex);
}
