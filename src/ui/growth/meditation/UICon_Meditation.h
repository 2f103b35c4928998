// Meditation: each tab is a tower that the player climbs step by step. At certain steps he has to climb all other
// towers to the same height first.
#pragma once

#include "ui/framework/AutoMode.h"
#include "ui/framework/UICon.h"

class Dropdown;
class InfinitScroll;
class ListItem_MeditationLimit;
class ListItem_MeditationStat;
class ListItem_MeditationTower;
class MeditationStepByStep;
class RectTransform;
class Text;
class _TextData_MeditationInfo;

class UICon_Meditation : public UICon {
public:
    void Open() override;
    void Close() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickMainTab(int iTab);                                      // opens this tower, from 0
    void ClickLisItem(const Ref<ListItem_MeditationTower>& listItem); // shows what this step costs and gives
    void ClickDropEffect();        // shows the chosen step, or what all steps so far give together
    void ClickMeditationTry();     // takes the next step
    void ClickMeditationAutoTry(); // takes as many as possible
    void ClickStopAuto();
    void ClickStepByStepInfo(); // lists what each step gives
    void ClickWarnningSkip();   // switches the question before a step off or on

    void MeditationTryResult();  // the step was taken
    void MeditationFailResult(); // the server has refused it, which also ends an automatic run
    void ShowPoints();           // the player's points have changed
    void UpdateContentsPower();

    // The stats and the title of a step; MeditationStepByStep uses them, too.
    static void AddStats(const _TextData_MeditationInfo& step, Dictionary<int, int>& to);
    static std::string StepTitle(const _TextData_MeditationInfo& step);

    List<Ref<SceneObject>> _MainTab, _Image_MainTabAcvtive, _BgEffectConArr;
    List<Ref<Text>> _Text_MainTab;
    Ref<class InfinitScroll> _InfinitScroll;
    Ref<Text> _Text_MeditationPoint, _Text_Power, _Text_MeditationTab, _Text_MeditationStep, _Text_MeditationMax,
        _Text_MaterialCount, _Text_AllStat;
    Ref<RectTransform> _RectTr_Limit;
    List<Ref<ListItem_MeditationLimit>> _ListItem_Limit;
    Ref<Dropdown> _Dropdown;
    Ref<SceneObject> _InfoCon, _ExplainCon, _AllStatCon, _BotCon, _Check_Obj, _AutoLockCon;
    Ref<ListItem_MeditationStat> _ListItem_MeditationStat;
    Ref<MeditationStepByStep> _MeditationStepByStep;
    Ref<Button> _Button_Try, _Button_AutoTry;

protected:
    void Created() override;

private:
    enum Stats { OfChosenStep, OfStepsSoFar }; // in the order of the drop-down
    void ShowStats(Stats which);
    const List<_TextData_MeditationInfo*>* StepsOf(int tab) const;
    bool GetCostCheck() const;               // whether the player has enough points for the next step
    static bool IsMeditationStep(int iStep); // whether the other towers are high enough for this step
    void CheckLimit();
    void ShowTab();
    void ShowStep();
    void ShowChosenStep(); // also when its row is out of view
    void UpdateData();
    const char* WhyItStops() const; // the key of a text that says why the next step can't be tried; null if it can
    static bool _bWarnnigSkip();    // the player doesn't want to be asked before a try
    void AskBefore(const char* content, const char* title, void (UICon_Meditation::*start)());
    void Try();
    void AutoTry();
    void AutoMeditationResultStat(int start); // the automatic run that began at this step is over
    void TellGains(int before);               // tells what the steps above this one have brought, as one sum
    const _TextData_MeditationInfo* StepAt(int step) const; // of the shown tower; null if it has no such step
    int RowOf(int step) const;                              // the number of its table row; 0 if there is none
    int _iIndex() const { return RowOf(_iSelectStep); }

    int _iTap = 0;        // the tower that is shown
    int _iStep = 0;       // the step that the player has reached in it
    int _iMaxStep = 0;    // the highest step of the tower
    int _iSelectStep = 0; // the step whose stats and price are shown
    int _iDataCount = 0;  // lines of the list: the steps and the empty lines above them
    AutoMode climbing;
};
