// The page on which tablets grow at stations, one level at a time. A fully grown tablet can evolve if four others are
// given for it. The station decides what this costs and how likely it succeeds.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/framework/AutoMode.h"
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
    void ChooseStation(); // shows the stations anew, and chooses the first one if none is chosen

    // --- Choosing (MapaeGrowUpCon.cpp)
    void SetSelectedStation(const Ref<ListItem_StationInfo>& data); // null: no station is chosen any more
    // The row for the station's present grade; null if none is chosen.
    const _TextData_StationInfo* ChosenStation() const;
    enum class Work { Grow, Evolve, BeginAnew };
    Work WorkAt(int station) const; // what this station does with a tablet; 0: no station
    Work WorkHere() const { return WorkAt(currentStationIdx); }
    // Chooses this tablet, or adds it to those that are given. bskipSound: without sparks, too.
    void SetSelectedMapae(int index, bool bskipSound);
    void SetLegendMapaeInfo(int index);   // shows a fully grown tablet, which can only go back to level 1
    void ClickMapaeMaterial(int slotIdx); // takes a tablet off its place; 0: the one that grows or evolves
    void ResetSelect();                   // no tablet is chosen any more

    // --- Prices, and stats (MapaeGrowUpCon_Price.cpp)
    static int MaxMapaeUpgradeLevel(int index); // 1 for a tablet that can't grow
    static bool CanGrowOn(int index);           // the player has the tablet, and it can still grow
    static bool IsFullyGrown(int index);        // the player has the tablet, and it has grown to its highest level
    static bool IsHighRankFullUpgradeMapae(int index); // so it has, and it is good enough to go back to level 1
    // The key of a text that says why the tablet can't go back to level 1; null if it can.
    const char* WhyNotReset(int index) const;
    // Members of the clan that holds the station pay less.
    static int StationPrice(const _TextData_StationInfo& row, const stStationInfo_Client& station, int amount);
    struct StationOffer {
        enum_CoinType Goods;
        int Price;
        double Chance; // that the work succeeds; 1: certain
    };
    // What the station takes to let a tablet evolve or grow, and how likely that succeeds. grade: the place of the
    // tablet's grade in the lists of the station table.
    static StationOffer OfferFor(int grade, const _TextData_StationInfo& row, const stStationInfo_Client& station,
                                 bool evolves);
    TabletPrice price() const; // for the chosen tablet at the chosen station
    void SetMapaeGrowthCost(); // shows it
    void SetMapaeEff();        // shows the stats of the tablet now, and afterwards

    // --- Requests (MapaeGrowUpCon_Requests.cpp)
    std::string WhyNotUpgrade() const; // empty if everything is chosen and the player can pay
    void ClickUpgrade();
    void ClickSkip(); // switches the question before growing off or on
    void ClickConfirmUpgrade();
    void ClickConfirmEvolution();
    void ClickResetMapae();
    void ClickAutoUpgrade();     // opens the panel for an automatic run
    void AutoUpgradeWithDelay(); // starts the run: it tries again and again, and shows each result before the next try
    bool HasAllMaterials() const { return list_MapaeMaterialsIdx.Count() == List_MapaeMaterials.Count(); }
    void StopUpgrade(); // stops the animation before a request, which isn't sent then
    void OnClickGachaProbButton();

    // --- Answers
    // Each shows the result for a moment. Then the dialogs close and the player can choose again, unless an automatic
    // run goes on.
    void SetUpgradeResult(int result);                   // SUCCESS if a tablet has grown, or SP_MAPAE_UPGRADE::NoLuck
    void UpgradeConClose(int result);                    // the server has refused a try: an error code
    void SetEvolutionResult(bool result, int resultIdx); // resultIdx: the tablet that has come of it

    int currentMapaeIdx = 0, currentStationIdx = 0; // what is chosen; 0: nothing
    bool bIsEvolutionTab = false; // the tab for evolving is open; what a station does with a tablet, WorkHere tells
    AutoMode run;                 // the tablet grows automatically, as long as the panel for it is open
    bool bIsAutoUpgrade() const { return run.IsRunning(); }
    bool bSkip = false;               // the player doesn't want to be asked
    List<int> list_MapaeMaterialsIdx; // the tablets that are given, in the order of List_MapaeMaterials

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
    Ref<Text> Text_GrowOrEvolution;
    Ref<Text> Text_NoneListMapae; // says why the list is empty
    Ref<Text> Text_Grown;         // names the tablet that has just reached its highest level
    Ref<MapaeFailReward> Obj_SynthesisFailCon;
    Ref<SceneObject> Obj_EffectMask, Obj_EquipBgEff; // holds the glow behind the tablet, and that glow
    Ref<SceneObject> Obj_ReadyEff, Obj_ReadyEnergyEff, Obj_SuccessEff, Obj_FailEff;
    Ref<Confirm_MapaeGrowUp> ConfirmGrowUp;
    Ref<Confirm_MapaeEvolution> ConfirmEvolution;
    Ref<Control_MapaeAutoGrowUp> AutoGrowUp;
    Ref<Control_MapaeEvolutionResult> EvolutionResult;

    MapaeGrowUpCon() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    // What is shown follows from the tab, the station and the tablets that are chosen. To be called after each change
    // of these: shows all of it anew, the list of tablets, too.
    void ShowChoice();
    void ShowParts();      // shows and hides the parts, and lights the buttons
    void SetStationList(); // fills the rows of the stations
    // False if the chosen tablet can only go back to level 1, and this station doesn't do that.
    bool CanWorkAt(int station) const;
    bool CanWorkHere() const { return CanWorkAt(currentStationIdx); }
    struct Growth {
        Dictionary<int, int> dic_MapaeEff, dic_MapaeAfterEff; // the stats now, and afterwards
    };
    Growth PreviewStats() const;                     // of the chosen tablet
    int BonusPercent(const MapaeData& tablet) const; // how many per cent more the next level gives
    void SetEffText(const Growth& growth);           // writes these stats
    // Puts this tablet in the place of the one that grows or evolves. nameAfter: what comes of it.
    void Choose(int index, const std::string& nameAfter, bool skipEquipEff);
    void ChooseToGrow(int index, bool skipEquipEff);
    void ChooseToEvolve(int index, int rank, bool skipEquipEff);
    void AddMaterial(int index, int rank);
    void BeginEvolution(const _TextData_StationInfo& station);
    StationOffer ChosenOffer(const _TextData_StationInfo& station) const; // for the chosen tablet
    void AddMaterials(TabletPrice& sum) const;
    void SetCostText(const TabletPrice& now);
    std::string WhyTooDear() const; // why the player can't pay; empty if he can
    void SendGrowth();
    void Prepare(Work work); // plays the animation of a single try, then sends its request
    Routine ProgressFunc(Work work);
    void HidePreparation();
    void Interrupt(); // stops the animation, since the player has chosen something else
    void ShowResult(int result);
    void HideResult();
    void LeaveGrown();                       // removes a fully grown tablet from the page, but still shows its name
    Routine UpgradeCoroutine(int result);    // shows the result of a try for a moment
    Routine UpgradeCloseProcess(int result); // then lets the player choose again, unless an automatic run goes on
    Routine EvolutionCoroutine(bool result, int resultIdx);

    RunningRoutine _ProgressFuncCo; // runs while a single try is being prepared
};
