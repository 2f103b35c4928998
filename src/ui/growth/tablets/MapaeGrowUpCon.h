// Tablets grow at stations, one level at a time, and four fully grown ones make another evolve. What it costs and how
// likely it is depends on the station.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/growth/tablets/TabletParts.h"

class Button;
class Confirm_MapaeEvolution;
class Confirm_MapaeGrowUp;
class Control_MapaeAutoGrowUp;
class Control_MapaeEvolutionResult;
class Image;
class ListItem_StationInfo;
class MapaeFailReward;
class MapaeRegistIcon;
class RectTransform;
class Text;
class _TextData_StationInfo;
struct stStationInfo_Client;

class MapaeGrowUpCon : public Component {
public:
    void Open();
    void Close();
    enum ListTab { Growing, Evolving };
    void ClickMapaeListTab(ListTab tab);
    void SetStationList(); // from the stations that are known now

    // --- Choosing (MapaeGrowUpCon.cpp)
    void SetSelectedStation(const Ref<ListItem_StationInfo>& data); // none gives it up
    const _TextData_StationInfo* ChosenStation() const;             // at its grade; null without one
    enum class Work { Grow, Evolve, BeginAnew };
    Work WorkHere() const; // what the chosen station does with a tablet
    void SetSelectedMapae(int index, bool bskipSound);
    void SetLegendMapaeInfo(int index); // fully grown: it can only begin anew
    void ClickMapaeMaterial(int slotIdx);
    void ResetSelect();

    // --- What it costs and brings (MapaeGrowUpCon_Price.cpp)
    int MaxMapaeUpgradeLevel(int index) const;
    bool CanGrowOn(int index) const;                  // the player has it, and it isn't fully grown
    bool IsHighRankFullUpgradeMapae(int index) const; // all that is left for it is to begin anew
    const char* WhyNotReset(int index) const;         // the key of a text; null when it can begin anew
    // Of the station's price, members of the clan that holds it pay less.
    static int StationPrice(const _TextData_StationInfo& row, const stStationInfo_Client& station, int amount);
    void SetMapaeGrowthCost(); // of the chosen tablet, at the chosen station
    void SetCostText();
    void SetMapaeEff();
    void SetEffText();

    // --- Requests (MapaeGrowUpCon_Requests.cpp)
    bool CheckCanUpgrade() const; // tells the player why not
    void ClickUpgrade();
    void ClickSkip(); // no more questions before growing
    void ClickConfirmUpgrade();
    void ClickConfirmEvolution();
    void ClickResetMapae();
    void ClickAutoUpgrade();     // opens the panel that begins it
    void AutoUpgradeWithDelay(); // the next try
    bool HasAllMaterials() const { return list_MapaeMaterialsIdx.Count() == List_MapaeMaterials.Count(); }
    void StopUpgrade();
    void OnClickGachaProbButton();

    // --- Answers
    enum { Grown = 0, NotGrown = 1 };
    void SetUpgradeResult(int result); // of a try
    void UpgradeConClose(int result);  // an error
    void SetEvolutionResult(bool result, int resultIdx);

    int currentMapaeIdx = 0, currentMapaeLevel = 0, currentStationIdx = 0; // chosen; 0 none
    bool bIsEvolutionTab = false;
    bool bIsAutoUpgrade = false;                  // goes on by itself
    bool isUpgrade = false, isRevolution = false; // about to be asked for
    bool bSkip = false;                           // the player wants no questions
    List<int> list_MapaeMaterialsIdx;             // tablets that are given, as they lie in List_MapaeMaterials
    TabletPrice price;
    Dictionary<int, int> dic_MapaeEff, dic_MapaeAfterEff; // stats now and afterwards

    Ref<SceneObject> Obj_NoneListMapae, Obj_Choose, Obj_NoneStation, Obj_SelectStation, Obj_StationBottom;
    Ref<RectTransform> RectTrans_StationScroll;
    List<Ref<ListItem_StationInfo>> List_Stations;
    List<Ref<Text>> Text_ListTab;
    List<Ref<SceneObject>> Obj_ListTabSelected;
    Ref<MapaeRegistIcon> UpgradeMapae;
    List<Ref<MapaeRegistIcon>> List_MapaeMaterials;
    Ref<SceneObject> Obj_Materials, Obj_Price, Obj_Names, Obj_Eff, Obj_Skip, Obj_CheckMark;
    Ref<Text> Text_BeforeName, Text_AfterName, Text_Coin, Text_Diamond, Text_Piece;
    Ref<Text> Text_EffName, Text_EffNow, Text_EffBonus, Text_EffAfter;
    Ref<Image> Button_Grow, Button_Auto, Button_Reset;
    Ref<SceneObject> Button_Chances; // of evolutions
    Ref<Text> Text_GrowOrEvolution;
    Ref<Text> Text_NoneListMapae; // why the list is empty
    Ref<Text> Text_Grown;         // which one has just reached its highest level
    Ref<MapaeFailReward> Obj_SynthesisFailCon;
    Ref<SceneObject> Obj_EffectMask, Obj_EquipBgEff, Obj_ReadyEff, Obj_ReadyEnergyEff, Obj_SuccessEff, Obj_FailEff;
    Ref<Confirm_MapaeGrowUp> ConfirmGrowUp;
    Ref<Confirm_MapaeEvolution> ConfirmEvolution;
    Ref<Control_MapaeAutoGrowUp> AutoGrowUp;
    Ref<Control_MapaeEvolutionResult> EvolutionResult;

    MapaeGrowUpCon() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    void ListTablets(); // anew
    void GiveUpStation();
    void NeedStation();                              // takes the first one when none is chosen
    void ShowTab();                                  // growing or evolving
    void PreviewStats();                             // what the chosen tablet has, and what it will have
    int BonusPercent(const MapaeData& tablet) const; // on top of what its next level gives
    void ShowReadiness();                            // dark while something is still to be chosen
    void NameChange(const std::string& before, const std::string& after);
    void ChooseToGrow(int index, int level, bool skipSound);
    void ChooseToEvolve(int index, int level, int rank, bool skipSound);
    void AddMaterial(int index, int rank);
    void BeginEvolution(const _TextData_StationInfo& station);
    void AddStationPrice(const _TextData_StationInfo& station, int grade); // to the price, from 0
    void AddMaterials();
    void SendTryOfRun(); // growing by itself: without the work that a single try is shown with
    void EndAutoUpgrade();
    std::string WhyTooDear() const; // empty when the player can pay
    void Prepare();                 // the work begins that ends with the request
    void Interrupt();               // something else is chosen now
    void ShowResult(int result);
    void HideResult();
    void LeaveGrown();                       // it can't grow on, so another one is to be chosen; its name stays
    Routine ProgressFunc();                  // the work, and then the request
    Routine UpgradeCoroutine(int result);    // the end of a try; growing by itself goes on
    Routine UpgradeCloseProcess(int result); // the end of it all: another can be chosen
    Routine EvolutionCoroutine(bool result, int resultIdx);

    RunningRoutine _ProgressFuncCo;
};
