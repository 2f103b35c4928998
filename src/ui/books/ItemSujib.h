// A page of collections in the item book. It shows the sets of one tab and one class; sets that can be filled come
// first. Filters limit the list by completion, by stat and by name.
#pragma once

#include "engine/Containers.h"
#include "engine/DateTime.h"
#include "ui/books/SearchField.h"
#include "ui/books/UICon_Confirm_StatFilter.h"
#include "ui/framework/UICon.h"

class Button;
class InfinitScroll;
class InputField;
class ItemIcon_New;
class ListItem_Book_EachItem;
class Text;
class _TextData_SuJibInfo;
class _TextData_SuJibInfo_Item;

// Which item sets the book lists.
enum class ItemBookListType : int32_t { All = 0, Achieved = 1, NotAchieved = 2 };

class ItemSujib : public UICon {
public:
    // --- What is listed
    void ClickMainTab(int tab); // tab: a tab of the table of sets
    void ClickSubTab(int tab);  // the tab of a class
    void ClickListType(int type);
    void ClickWholeList();       // opens a window with the sets of all classes in this tab
    void SetList(bool bReflesh); // true: the list keeps its position
    void Reflesh();
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void Close() override;
    int ListOrder(int SujibIndex) const; // the set with the lowest number comes first
    bool IsItemSujibSearchVaild(const _TextData_SuJibInfo& set) const;

    // --- The rewards of the sets
    void ProgressUpdate();
    void AllStat_Setting();
    void ClickAllability();
    void ClickSujibRewardInfo(const Ref<ListItem>& listItem); // shows the items that the set gives
    // How many percent of the sets are complete. iRank: a class of the tab, or EveryRank for all sets of all tabs.
    static constexpr int EveryRank = 8; // the number after the last class
    float GetSujibCompletePercent(int sujibTab, int iRank) const;
    // Whether the set gives stats now. Some do so only for a time.
    static bool CheckValidStat(const _TextData_SuJibInfo& set, const DateTime& curDateTime);
    static Dictionary<int, int> StatsOfCompleteSets(const DateTime& now);
    static void TellStats(const std::string& title, const Dictionary<int, int>& stats); // shows them in a dialog

    // --- The filter by stat (ItemSujib_Filter.cpp)
    void ClickSujibButtonFilter();
    bool OnStatSet(const StatDatas& statDatas);

    // --- News
    void AllSujibRegist(int iSujibIndex, const List<int>& List_Regist); // shows these places of the set as filled

    List<Ref<SceneObject>> Check_ListType;
    List<Ref<Text>> Text_ListType;
    // One for each class; the first is for class 1, see ClassOf.
    List<Ref<Button>> MainTab;
    List<Ref<Text>> Text_ItemType, _Text_Progress; // _Text_Progress has one more, for EveryRank
    List<Ref<SceneObject>> Selected_ListType, Badge_ListType;
    Ref<::InfinitScroll> InfinitScroll;
    Ref<SceneObject> _AllStatInfoCon, _Obj_StatListNone;
    Ref<Text> _Text_Stat;
    Ref<SceneObject> _SujibRewardItemCon, _SujibRewardParticle;
    List<Ref<ItemIcon_New>> _SujibRewardItems;
    List<Ref<Text>> _SujibItemNames;
    Ref<Text> _Text_CurSujibName, _Text_EndTime;
    Ref<InputField> InputField_ItemSujibSearch;
    Ref<Text> Text_ItemSujibRefresh;
    Ref<Button> Button_ItemSujibRefresh;

    int _CurSujibTab = -1;
    int ItemBookClass = 0; // the tab of the class that is listed: its place in MainTab
    ::ItemBookListType ItemBookListType{};
    List<int> list_BookID; // the sets in the list

protected:
    void Created() override;

private:
    static int ClassOf(int tab) { return tab + 1; } // tabs are counted from 0, the classes of the table from 1
    void MarkListType();
    void ShowClass(int tab); // shows the tab of the class, but doesn't fill the list
    bool IsListed(const _TextData_SuJibInfo& set) const;
    void ShowPeriod();
    void ShowBadges();
    void SuJibRegistResult(int setIndex, const List<int>& places);

    void SetAbilityList();
    bool PassesFilter(const _TextData_SuJibInfo& set) const;
    void LeaveTicks(int tab) const;

    // The filter of each tab has an entry for each stat, named by its number, and this one for sets that give items.
    static constexpr int acquireItem = -1;
    Dictionary<int, List<int>> Sujib_str_FilterLists; // by tab: the entries in the order in which the filter shows them
    Dictionary<int, Dictionary<int, FilterType>> Sujib_Dic_FilterLists; // by tab and entry
    SearchField search;
};

const _TextData_SuJibInfo_Item* CollectionPlaceOf(int index); // null if there is no such place
// Whether a list of all sets, of the complete ones or of the others contains this set.
bool IsInList(ItemBookListType list, const _TextData_SuJibInfo& set);
// The sets with a place that the player can fill now. A set can occur several times.
List<const _TextData_SuJibInfo*> FillableSets();
