// The page of collections in the item book: the sets of one tab and class, what can be filled first, with filters by
// completion, by stat and by name.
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
class ListItem_Book_Item;
class Text;
class _TextData_SuJibInfo;
class _TextData_SuJibInfo_Item;
enum class ItemBookListType : int32_t;

class ItemSujib : public UICon {
public:
    // --- What is listed
    void ClickMainTab(int tab); // a tab of the table of sets
    void ClickSubTab(int tab);  // a class, from 0
    void ClickListType(int type);
    void ClickWholeList();       // the tab with all its classes, in a window of its own
    void SetList(bool bReflesh); // true stays where it is
    void Reflesh();
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void Close() override;
    int ListOrder(int SujibIndex) const; // the lowest comes first
    bool IsItemSujibSearchVaild(const _TextData_SuJibInfo& set) const;

    // --- What it gives
    void ProgressUpdate();
    void AllStat_Setting();
    void ClickAllability();
    void ClickSujibRewardInfo(const Ref<ListItem>& listItem);     // the items that a set gives
    static constexpr int EveryRank = 8;                           // instead of a class: all sets of all tabs
    float GetSujibCompletePercent(int sujibTab, int iRank) const; // of a class, as the table counts them
    // Whether it gives stats, now.
    static bool CheckValidStat(const _TextData_SuJibInfo& set, const DateTime& curDateTime);
    static Dictionary<int, int> StatsOfCompleteSets(const DateTime& now);
    static void TellStats(const std::string& title, const Dictionary<int, int>& stats); // in a dialog

    // --- The filter by stat (ItemSujib_Filter.cpp)
    void ClickSujibButtonFilter();
    bool OnStatSet(const StatDatas& statDatas);

    // --- Answers
    void SuJibRegistResult(); // the place that waits was filled
    void AllSujibRegist(int iSujibIndex, const List<int>& List_Regist);

    List<Ref<SceneObject>> Check_ListType;
    List<Ref<Text>> Text_ListType;
    // By class, from its first on.
    List<Ref<Button>> MainTab;
    List<Ref<Text>> Text_ItemType, _Text_Progress; // the last progress is that of all sets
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
    int ItemBookClass = 0; // the class that is listed, from 0
    ::ItemBookListType ItemBookListType{};
    List<int> list_BookID;
    Ref<ListItem_Book_Item> Update_ListItem_Book_Item; // waits for the answer to a registration

protected:
    void Created() override;

private:
    void MarkListType();
    void ShowClass(int tab); // but for its list
    bool IsListed(const _TextData_SuJibInfo& set) const;
    void ShowPeriod();
    void ShowBadges();
    Ref<ListItem_Book_EachItem> FirstSlotOf(int setIndex, const List<int>& places) const;

    void SetAbilityList();
    bool PassesFilter(const _TextData_SuJibInfo& set) const;
    static std::string FilterKey(int tab, int place);

    static constexpr int acquireItem = -1;                              // in the filter: sets that give items
    Dictionary<int, List<int>> Sujib_str_FilterLists;                   // by tab, in the order of the stats
    Dictionary<int, Dictionary<int, FilterType>> Sujib_Dic_FilterLists; // by tab and stat
    DateTime _CurDateTime;
    SearchField search;
};

const _TextData_SuJibInfo_Item* CollectionPlaceOf(int index); // null without one
// The sets in which something could be registered now; one may come several times.
List<const _TextData_SuJibInfo*> FillableSets();
