// The book of items. Its first page lists what can be registered once, each for a stat; the others are collections.
#pragma once

#include "engine/Containers.h"
#include "ui/books/ItemSujib.h"
#include "ui/books/SearchField.h"
#include "ui/framework/UICon.h"

class Button;
class Image;
class InfinitScroll;
class InputField;
class ListItem_Book_Item;
class ListItem_Dogam_Reward;
class ListItem_ItemTypeInfo;
class Text;
class _TextData_ItemInfo_New;
enum class BookGroup;

class UICon_ItemBook : public UICon {
public:
    void Open() override;
    void Close() override;

    // --- What is shown
    enum Page { Book, Equipment, Season, Materials, Events }; // those behind the book are collections
    void ClickInnerCon(int page);
    void ShowSet(int set);                                 // on its own page
    void ShowRewardOf(const Ref<ListItem_Book_Item>& row); // the same, with what it gives
    void ClickSearchTab(int tab);                          // opens a BookGroup of types, or closes it
    void ClickMainTab(int iType);                          // lists the entries of that ItemDetailType
    void ClickSubTab(int iTab);                            // the same, by the place of its tab
    void InfoConActive(bool bActive);                      // the panel of an entry, or else the sums
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void AllStat_Setting();

    // --- The market was opened from here, and leads back
    void ComeBackToSets(int tab); // of the page that is shown
    void ComeBackToEntry(const _TextData_ItemInfo_New& item);
    bool OpenWhereLeft(); // false when nobody has gone to the market from here
    void ForgetWayBack();
    bool ReturnsToSets() const { return PreviousUIState_Sujib >= 0; }
    bool ReturnsToEntry() const { return PreviousUIState_DogamSubTab >= 0; }

    // --- Registering, and what answers change (UICon_ItemBook_Badges.cpp)
    void ClickAllRegist();
    void SetDogamList(int iDogamIndex);                        // that entry was registered
    void AllRegistUpdateUI(const List<int>& List_RegistIndex); // all of these were
    void CollectionFilled(int set, const List<int>& places);   // these places of it, all at once
    void PlaceFilled();                                        // of a collection: the one that waits for the answer
    void TabBadgeSet();
    void Reflesh(bool NeedTabBadge); // its list
    void UpdateContentsPower();

    // By page.
    List<Ref<Text>> Text_InnerTab;
    List<Ref<SceneObject>> Obj_MainTabSelected, InnerTab_Badge;
    // By BookGroup.
    List<Ref<Text>> list_SearchTab;
    List<Ref<Image>> Image_Dropdown;
    List<Ref<SceneObject>> Image_SubTabSelected;
    Ref<SceneObject> Badge_Weapon, Badge_Armor, Badge_Accessories;
    // By type.
    List<Ref<Button>> MainTab;
    List<Ref<SceneObject>> MainTab_Badge, InnerTab_Selected;
    List<Ref<Text>> Text_ItemType, Text_ItemType_Progress;

    Ref<::InfinitScroll> InfinitScroll;
    Ref<SceneObject> Go_InfoCon, Go_AllStatInfoCon, _Obj_StatListNone;
    Ref<ListItem_ItemTypeInfo> listItem_ItemTypeInfo;
    List<Ref<ListItem_Dogam_Reward>> Rewards; // for many registered entries
    Ref<Text> _Text_Stat, Text_Power, Text_SujibPower;
    Ref<SceneObject> DogamInnerCon, DogamSubCon, SujibInnerCon;
    Ref<::ItemSujib> ItemSujib;
    Ref<SceneObject> Obj_InputField_ItemDogamSearch, Obj_InputField_ItemSujibSearch;
    Ref<InputField> InputField_ItemDogamSearch;
    Ref<Image> Button_AllRegist; // lit while something can be registered
    Ref<Text> Text_ItemDogamRefresh;
    Ref<Button> Button_ItemDogamRefresh;

    static constexpr int None = -1; // for the numbers below
    int itemBookType = Book;        // the page that is shown
    int iMainTab = None;            // the type that is listed
    List<int> list_ItemType;        // entries, as they are listed
    // Where the market leads back to: a tab of sets, or the place and type of an item.
    int PreviousUIState_Sujib = None, PreviousUIState_DogamSubTab = None, PreviousUIState_DogamMainTab = None;

protected:
    void Created() override;

private:
    void ShowBook();
    BookGroup GroupToOpen() const;
    void ShowSets(int page);
    std::optional<int> TabOfSets(int page) const; // of the table of sets; none for the book, and for pages without one
    int PageOfSets(int tab) const;                // Book when no page shows them
    void PaintGroups();
    void ItemFind(int type); // lists that type
    void ShowSums();         // in place of the chosen entry
    void TabNameSet();
    void PlayRegistered(const List<int>& entries); // those that are in view

    List<int> SujibTabList;            // tabs of the table of sets, one for each page behind the book
    std::optional<BookGroup> iSaveTab; // the group that is open
    int iRefreshTab = None;            // the type that the list was laid out for; another one begins at its top
    SearchField search;
};
