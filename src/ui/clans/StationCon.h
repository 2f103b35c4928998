// The stations in the clan's window: who holds them, what they bring in, who gave how much.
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
    void SetStationList(); // a new list has come
    void ShowList();       // the stations that are known now
    void SetRevenue(const SP_STATION_INFO& info);
    void SetPrepareResult(int type, int64_t coin, int diamond); // what was shared out, by a PrepareSet
    void CloseOblationPopup();
    void SetContribute(const SP_STATION_OBLATION_RANK& ranking);

    void SelectStation(int entry); // of the list
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    // --- Buttons
    void ClickContribute();
    void ClickSeasonRevenue();
    void ClickPrepareSet();
    void ClickPay();
    void ClickRefresh();

    static const _TextData_StationInfo* LevelOf(const stStationInfo_Client& station); // none for an unknown one
    static std::string ClanIn(const std::string& name);                               // empty when that is blank

    Ref<InfinitScroll> _InfinitScroll;
    Ref<Image> Img_StationSelected;
    Ref<Text> Text_StationName, Text_DueDate, Text_DonateDueDate, Text_Grade, Text_OwnMunpa, Text_Percent,
        Text_AbleToEvolution, Text_AccumulateDiamond, Text_AccumulateCoin, Text_RevenueCoin, Text_RevenueDiamond,
        Text_ContributeMunpa;
    Ref<SceneObject> Obj_ContributionListButton, Obj_NoneList;
    Ref<::Control_ContributeRank> _Control_ContributeRank;
    Ref<::Control_Pay> _Control_Pay;
    Ref<::Control_ManagePrepare> _Control_ManagePrepare;
    Ref<::Control_SeasonRevenue> _Control_SeasonRevenue;
    Ref<SceneObject> Obj_PrepareBtn, Obj_RevenueBtn; // of the clan's master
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
    int _iSelectListItem_Arr = -1; // the chosen entry, also after the list has come anew; -1 none
    int currentStationIdx = 0;     // the station whose details are shown; 0 none
    float fRefreshTime = 0;        // until which the list counts as new
    int64_t revenueCoin = 0;
    int revenueDiamond = 0;
    RunningRoutine cooling;
};
