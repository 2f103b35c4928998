// The item book. On its first page the player registers items, each of them once, and gets a stat for each. The other
// pages are collections.
#pragma once

#include "engine/Containers.h"
#include "ui/books/ItemSujib.h"
#include "ui/books/SearchField.h"
#include "ui/framework/UICon.h"

#include <variant>

class Button;
class Image;
class InfinitScroll;
class InputField;
class ItemBookTab;
class ListItem_Book_Item;
class ListItem_Dogam_Reward;
class ListItem_ItemTypeInfo;
class Text;
class _TextData_ItemInfo_New;
enum class ItemClassType : int32_t;
struct GearKind;

class UICon_ItemBook : public UICon {
public:
    void Open() override;
    void Close() override;

    // --- What is shown
    enum Page { Book, Equipment, Season, Materials, Events }; // all but the first one are collections
    void ClickInnerCon(int page);
    void ShowSet(int set);            // opens the page with this set
    void ClickSearchTab(int tab);     // opens or closes the group with this heading
    void ClickMainTab(int iType);     // iType: an ItemDetailType, whose entries are listed
    void ClickSubTab(int iTab);       // the same, with the place of the tab in place of the type
    void InfoConActive(bool bActive); // true: the panel of an entry; false: the sum of all stats
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void AllStat_Setting();

    // --- Coming back from the market, if the player went there from this window
    void ComeBackToSets(int tab); // notes the present page of sets, and the tab of the class there, from 0
    void ComeBackToEntry(const _TextData_ItemInfo_New& item);
    void OpenWhereLeft(); // called when the market has closed
    void ForgetWayBack(); // also called when the market hasn't opened, so that the player simply stays in the book
    struct LeftSets {
        int Page, PreviousUIState_Sujib; // PreviousUIState_Sujib: the tab of the class there
    };
    struct LeftEntry {
        ItemClassType PreviousUIState_DogamSubTab;
        int PreviousUIState_DogamMainTab; // the item's type, an ItemDetailType
    };
    std::variant<std::monostate, LeftSets, LeftEntry> leftAt; // empty if the player hasn't gone to the market

    // --- Registering, and what answers change (UICon_ItemBook_Badges.cpp)
    // The list and the red dots are already new then: whenever the bag or the book changes, Registrable::Update tells
    // Refresh::Badges, with which Reflesh is called.
    void ClickAllRegist();
    void SetDogamList(int iDogamIndex);                        // shows the entry as registered
    void AllRegistUpdateUI(const List<int>& List_RegistIndex); // shows all these entries as registered
    void CollectionFilled(int set, const List<int>& places);   // shows these places of the set as filled
    void TabBadgeSet();
    void Reflesh(); // refills the list, and updates the shown entry and the red dots
    void UpdateContentsPower();

    // One for each page.
    List<Ref<Text>> Text_InnerTab;
    List<Ref<SceneObject>> Obj_MainTabSelected, InnerTab_Badge;
    // One for each heading: weapons, armour and jewellery.
    List<Ref<Text>> list_SearchTab;
    List<Ref<Image>> Image_Dropdown;
    List<Ref<SceneObject>> Image_SubTabSelected;
    Ref<SceneObject> Badge_Weapon, Badge_Armor, Badge_Accessories;
    List<Ref<ItemBookTab>> MainTab; // one for each type of items

    Ref<::InfinitScroll> InfinitScroll;
    Ref<SceneObject> Go_InfoCon, Go_AllStatInfoCon, _Obj_StatListNone;
    Ref<ListItem_ItemTypeInfo> listItem_ItemTypeInfo;
    List<Ref<ListItem_Dogam_Reward>> Rewards; // rewards for certain numbers of registered entries
    Ref<Text> _Text_Stat, Text_Power, Text_SujibPower, Text_ChooseType;
    Ref<SceneObject> DogamInnerCon, DogamSubCon, SujibInnerCon;
    Ref<::ItemSujib> ItemSujib;
    Ref<SceneObject> Obj_InputField_ItemDogamSearch, Obj_InputField_ItemSujibSearch;
    Ref<InputField> InputField_ItemDogamSearch;
    Ref<Text> Text_ItemDogamRefresh;
    Ref<Button> Button_ItemDogamRefresh;

    static constexpr int None = -1; // the value of the numbers below if they are unset
    int itemBookType = Book;        // the present page
    int iMainTab = None;            // the type in the list, an ItemDetailType
    List<int> list_ItemType;        // the entries in the order of the list

protected:
    void Created() override;

private:
    void SortTabs(); // gives each tab its type, and its place below the heading
    void ShowBook();
    void OpenGroup(ItemClassType group); // lists its first type
    void ShowSets(int page);
    // The tab in the table of sets; empty for the first page, and for pages without sets.
    std::optional<int> TabOfSets(int page) const;
    std::optional<int> PageOfSets(int tab) const;
    void PaintGroups();
    void ItemFind(int type); // lists the entries of this type
    void ShowList(bool on);  // without it, a text asks for a type
    void ShowSums();         // shows the sum of all stats in place of an entry
    void TabNameSet();
    void PlayRegistered(const List<int>& entries); // plays an effect at these entries, if they are in view

    List<int> SujibTabList;                // the tabs in the table of sets, one for each page after the first
    std::optional<ItemClassType> iSaveTab; // the open group
    int iRefreshTab = None; // the type for which the list was last filled; for another type it begins at its top
    SearchField search;
};

// The tab of a type of items, a kind of equipment.
class ItemBookTab : public Component {
public:
    const GearKind* Gear = nullptr;
    Ref<Text> Text_ItemType, Text_ItemType_Progress;
    Ref<SceneObject> InnerTab_Selected, MainTab_Badge;

    ItemBookTab() : Component(Steps::None) {}
};
