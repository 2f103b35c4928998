// The tablets. The player collects them, sets them into eight places for their stats, rides the first one, and lets
// them grow at stations. One list at the left serves most pages; the main tabs choose the page.
#pragma once

#include "protocol/enums/Growth.h"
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

class UICon_Mapae : public UICon {
public:
    void Open() override;
    void Close() override;
    void ClickMainTab(int tab);
    void ClickSubTab(int tab); // grades, the best first; 0 all, 7 those from the cash shop
    void SetScrollData();      // lists the tablets of the chosen grade; for evolution only those that are fully grown
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void AllOff();

    // --- News
    void UpdateUI();
    void UpdateContentsPower();
    void UpdateMapae_Badge(); // the dot of what can be drawn again
    void ChangeMapaePart();
    void SlotNetworkResult(uint32_t result, uint32_t index, uint32_t step);

    // --- Taking apart what the player has more of than one
    void ClickScrap_Auto();
    void ClickScrap_Confirm();
    void CloseScrap();
    void ScrapResult(int resultCnt, int scrapMapae); // takes a copy of the tablet away; 0 for none

    Enum_MapaeMainTab currentMainTab = Enum_MapaeMainTab::None;
    Enum_MapaeGrade currentSubTabGrade = Enum_MapaeGrade::None; // the number of the tab: 1 is the best grade
    List<MapaeRef> List_Mapae;                                  // as listed
    Dictionary<int, MapaeRef> Dic_MapaeCaching;                 // stand for tablets that the player doesn't have

    List<Ref<Text>> Text_MainTab, Text_SubTab;
    List<Ref<SceneObject>> Obj_MainTabSelected, Obj_SubTabSelected;
    Ref<Text> Text_ContentsPower, Text_MapaePiece, Text_ScrapPiece, Text_ScrapGrown;
    Ref<RectTransform> RectTrans_List;
    Ref<SceneObject> Obj_NoneList, Obj_RedrawBadge, Obj_ScrapPopup, Obj_SubTab;
    Ref<InfinitScroll> infiniteScroll, infiniteScroll_Scrap; // the second: what would be taken apart
    Ref<MapaeInfoCon> InfoCon;
    Ref<MapaeGrowUpCon> GrowUpCon;
    Ref<MapaeEngravingCon> EngravingCon;
    Ref<MapaeCollectionCon> CollectionCon;
    Ref<MapaeAppearanceCon> AppearanceCon;

protected:
    void Created() override;

private:
    void OpenPage(); // of the chosen tab
    void ShowRedraws(bool on);
    void PlaceList(Vector2 lowerLeft, Vector2 upperRight);
    void FillRow(ListItem_Mapae& row, const List<MapaeRef>& tablets, int place);
    void FillLook(const Ref<ListItem_Mapae>& row, int place);
    void ListTablet(const class _TextData_MapaeInfo& row);
    void TellEmptyList(); // or hides what tells it
    bool CanEvolve(const MapaeData& tablet, int rank) const;

    void OfferSpare(const MapaeData& tablet); // to be taken apart
    void ShowOffer();

    bool bSentStationRequest = false;
    List<MapaeRef> scrapList; // what the player is asked about, with how many would go
    List<int> scrap() const;  // the tablets of it
    int scrapPartCnt = 0;     // pieces that come of them
};
