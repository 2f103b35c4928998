// How likely a tablet evolves, by its grade and the level of the station, and which tablets it can become.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class Slider;
class Text;
class _TextData_GachaRateInfo;
class _TextData_StationInfo;

class UICon_ConfirmWin_MapaeProb : public UICon {
public:
    using UICon::Open;
    void Open(int curLevel, int curGrade); // the level of the station and the grade that are shown first
    void OnRankTabClicked(int rank);       // shows the chances of that grade, which counts from 1
    void OnSliderChanged();                // another level of the station was chosen
    void SetRankTab();
    void SetList();
    static std::string GetRankText(int iRank); // the grade's name in its colour
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<Slider> _Slider_StationLv;
    Ref<Text> _Text_SelectedLevel, _Text_SucResult, _Text_SucProb, _Text_FailProb;
    Ref<InfinitScroll> _InfinitScroll;
    List<Ref<SceneObject>> _Obj_RankTabs, _Obj_SelectedRankTabs;
    List<Ref<Text>> _Text_Ranks;

private:
    void ReadTables();
    void Choose(int rank);
    void ChooseLevel(int level);

    Dictionary<int, _TextData_StationInfo*> _Dict_GaegyeongInfo; // the station's row for each level
    Array<int, 10> _gachaRateGroups;              // for each grade, the group of tablets that it can become
    int _curGaegyeongLevel = 0;                   // the chosen level of the station
    int _curSourceRank = -1;                      // the chosen grade
    List<_TextData_GachaRateInfo*> _curGachaList; // the tablets that can come out
};
