// The stations, a part of the clan's window: which clan holds each station, what it brings in, and which clans have
// given how much for it.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class Control_ContributeRank;
class Control_ManagePrepare;
class Control_Pay;
class Control_SeasonRevenue;
class Image;
class InfinitScroll;
class Text;
class _TextData_StationInfo;

class StationCon : public UICon {
public:
    void SetStationList(); // called when the server has sent a new list
    void ShowList();       // shows the stations that the game's state knows
    void SetRevenue(const SP_STATION_INFO& info);
    // Tells what was shared out, and how; type: a value of PrepareSet.
    void SetPrepareResult(int type, int64_t coin, int diamond);
    void CloseOblationPopup(); // the clan's money was taken
    void SetContribute(const SP_STATION_OBLATION_RANK& ranking);

    void SelectStation(int entry); // entry: a row of the list, counted from 0
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    // --- Buttons
    void ClickContribute();
    void ClickSeasonRevenue();
    void ClickPrepareSet();
    void ClickPay();
    void ClickRefresh();

    static const _TextData_StationInfo* LevelOf(const stStationInfo_Client& station); // null for an unknown station
    // The name of the clan, or an empty text when it has only spaces.
    static std::string ClanIn(const std::string& name);

    Ref<InfinitScroll> _InfinitScroll;
    Ref<Image> Img_StationSelected;
    Ref<Text> Text_StationName, Text_DueDate, Text_DonateDueDate, Text_Grade, Text_OwnMunpa, Text_Percent,
        Text_AbleToEvolution, Text_AccumulateDiamond, Text_AccumulateCoin, Text_RevenueCoin, Text_RevenueDiamond,
        Text_ContributeMunpa;
    Ref<SceneObject> Obj_ContributionListButton; // comes into view with the first station, if it isn't from the start
    Ref<SceneObject> Obj_NoneList;
    Ref<::Control_ContributeRank> _Control_ContributeRank;
    Ref<::Control_Pay> _Control_Pay;
    Ref<::Control_ManagePrepare> _Control_ManagePrepare;
    Ref<::Control_SeasonRevenue> _Control_SeasonRevenue;
    Ref<SceneObject> Obj_PrepareBtn, Obj_RevenueBtn; // shown for the clan's master
    Ref<Image> _AutoEquipBtnCool;

protected:
    void Enabled() override;
    void Disabled() override;

private:
    const stStationInfo_Client* StationAt(int entry) const;
    void SetStationDetailInfo(const stStationInfo_Client* station);
    void MarkRow(const Ref<ListItem>& row);
    void Cool();
    Routine SetCool();

    List<int> _List_StationData;   // the stations by their index, in the order of the list
    int _iSelectListItem_Arr = -1; // the chosen row, which stays chosen when a new list comes; -1: none
    int currentStationIdx = 0;     // the station whose details are shown; 0: none
    float fRefreshTime = 0;        // real time in seconds until which the player can't refresh the list
    // What the clan's station has brought in and nobody has shared out yet.
    int64_t revenueCoin = 0;
    int revenueDiamond = 0;
    RunningRoutine cooling;
};
