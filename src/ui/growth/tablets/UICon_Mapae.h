// The window of tablets. The player collects them, puts them into eight slots for their stats, rides the horse of the
// first one, and lets them grow at stations. The main tabs choose the page; most pages use the same list at the left.
#pragma once

#include "art/RankLooks.h"
#include "ui/draws/ShowsRedraws.h"
#include "ui/framework/RowSelection.h"
#include "ui/framework/UICon.h"
#include "ui/growth/tablets/ListItem_Mapae.h"
#include "ui/growth/tablets/MapaeAppearanceCon.h"
#include "ui/growth/tablets/MapaeCollectionCon.h"
#include "ui/growth/tablets/MapaeEngravingCon.h"
#include "ui/growth/tablets/MapaeGrowUpCon.h"
#include "ui/growth/tablets/MapaeInfoCon.h"

class InfinitScroll;
class RectTransform;
class RedrawPanel;
class Text;

// The tabs for grades, by their places. They begin with the best grade, so the names don't tell what a tab lists: the
// tab `Normal` has the tablets of rank 6, and `Legend` those of rank 1.
enum class Enum_MapaeGrade : int32_t {
    All = 0,
    Normal = 1,
    Common = 2,
    Uncommon = 3,
    Rare = 4,
    Hero = 5,
    Legend = 6,
    Cash = bestRank + 1,
    None
};

class UICon_Mapae : public UICon, public ShowsRedraws {
public:
    void Open() override;
    void Close() override;
    void ClickMainTab(int tab);
    void ClickSubTab(int tab); // tab: the place of a tab for grades, an Enum_MapaeGrade
    void SetScrollData();      // lists the tablets of the chosen grade; for an evolution only fully grown ones
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickRow(const Ref<ListItem_Mapae>& row);      // what a press on a tablet does, depends on the page
    void SelectMapae(const Ref<ListItem_Mapae>& mapae); // marks the tablet of this row; null: none is marked any more
    void AllOff();

    // --- News
    void RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> info) override;
    void UpdateUI(); // the player has other tablets: lists them anew
    void UpdateContentsPower();
    void UpdateMapae_Badge();                // the red dot for tablets that can be drawn again
    void ChangeMapaePart();                  // shows how many pieces the player has
    void SlotNetworkResult(uint32_t result); // see MapaeEngravingCon::MapaeNetworkResult

    // --- Taking spare copies apart
    void ClickScrap_Auto();    // offers all spare copies in the list
    void ClickScrap_Confirm(); // takes them apart
    void CloseScrap();
    // Shows how many pieces it brought. scrapMapae: the tablet that has lost a copy; 0: several, the list is filled
    // anew later.
    void ScrapResult(int resultCnt, int scrapMapae);

    Enum_MapaeMainTab currentMainTab = Enum_MapaeMainTab::None;
    Enum_MapaeGrade currentSubTabGrade = Enum_MapaeGrade::None; // the tab, not the grade that it lists
    List<MapaeRef> List_Mapae;                                  // the tablets in the list
    RowSelection<int> marked;                                   // the one that the player has chosen there
    Dictionary<int, MapaeRef> Dic_MapaeCaching;                 // entries for tablets that the player doesn't have

    List<Ref<Text>> Text_MainTab, Text_SubTab;
    List<Ref<SceneObject>> Obj_MainTabSelected, Obj_SubTabSelected;
    Ref<Text> Text_ContentsPower, Text_MapaePiece, Text_ScrapPiece, Text_ScrapGrown;
    Ref<RectTransform> RectTrans_List;
    Ref<SceneObject> Obj_NoneList, Obj_RedrawBadge, Obj_ScrapPopup, Obj_SubTab;
    // infiniteScroll_Scrap: the tablets that would be taken apart.
    Ref<InfinitScroll> infiniteScroll, infiniteScroll_Scrap;
    Ref<MapaeInfoCon> InfoCon;
    Ref<MapaeGrowUpCon> GrowUpCon;
    Ref<MapaeEngravingCon> EngravingCon;
    Ref<MapaeCollectionCon> CollectionCon;
    Ref<MapaeAppearanceCon> AppearanceCon;

protected:
    void Created() override;

private:
    // What the window does with one of its pages. Pages() has the table of them.
    struct PageKind {
        void (*Open)(UICon_Mapae& window) = nullptr;
        void (*Close)(UICon_Mapae& window) = nullptr;
        // --- Its left side
        bool HasGrades = false; // the tabs for grades
        bool HasList = false;   // the list of this window; the page for collections has a list of its own
        bool HasCash = false;   // tablets from the cash shop, with a tab for them
        void (*ChooseGrade)(UICon_Mapae& window) = nullptr; // what else it shows anew when another grade is chosen
        // Lists a grade, or all without a rank; none: the list has tablets, see ListTablet.
        void (*ListGrade)(UICon_Mapae& window, std::optional<int> rank) = nullptr;
        void (*Fill)(UICon_Mapae& window, const Ref<ListItem>& row, int place) = nullptr; // a row of that list
        void (*Press)(UICon_Mapae& window, const Ref<ListItem_Mapae>& row) = nullptr;
    };
    static const std::map<Enum_MapaeMainTab, PageKind>& Pages();
    static const PageKind& KindOf(Enum_MapaeMainTab page);

    RedrawPanel& Redraws() const;
    void PlaceList(Vector2 lowerLeft, Vector2 upperRight);
    void FillTablet(const Ref<ListItem>& listItem, int place, Enum_MapaeMainTab page);
    void FillRow(ListItem_Mapae& row, const List<MapaeRef>& tablets, int place, Enum_MapaeMainTab page);
    void FillLook(const Ref<ListItem_Mapae>& row, int place);
    void FillDrawn(ListItem_Mapae& row, int place);
    void ListTablet(const class _TextData_MapaeInfo& row);
    void TellEmptyList(); // shows the text for an empty list, or hides it
    bool CanEvolve(const MapaeData& tablet, int rank) const;

    void OfferSpare(const MapaeData& tablet); // adds the spare copies of this tablet to those that can be taken apart
    void ShowOffer();

    bool bSentStationRequest = false;
    List<MapaeRef> scrapList; // the tablets that the player is asked about, each with the number of copies
    List<int> scrap() const;  // their numbers
};
