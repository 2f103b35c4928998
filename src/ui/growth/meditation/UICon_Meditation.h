// Meditation: each tab is a tower that the player climbs step by step. At some steps a tower waits until all the others
// have come as far.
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
    void ClickMainTab(int iTab);
    void ClickLisItem(const Ref<ListItem_MeditationTower>& listItem);
    void ClickDropEffect();
    void ClickMeditationTry();
    void ClickMeditationAutoTry();
    void ClickStopAuto();
    void ClickStepByStepInfo();
    void ClickWarnningSkip();

    void MeditationTryResult(); // it went well
    void MeditationFailResult();
    void ShowPoints(); // there are more or fewer
    void UpdateContentsPower();

    // What a step gives, and its title; the list of all steps shows them, too.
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

private:
    const List<_TextData_MeditationInfo*>* StepsOf(int tab) const;
    bool GetCostCheck() const;               // the points suffice for the next step
    static bool IsMeditationStep(int iStep); // the towers allow it
    void CheckLimit();
    void ShowTab();
    void ShowStep();
    void SelectStep();
    void UpdateData();
    const char* WhyItStops() const; // the key of a text; null while the next step can be tried
    void AskBefore(const char* content, const char* title, void (UICon_Meditation::*start)());
    void Try();
    void AutoTry();
    void AutoMeditationResultStat(int start);
    int RowOf(int step) const; // 0 without one
    int _iIndex() const { return RowOf(_iSelectStep); }

    int _iTap = 0;              // the tower on show
    int _iStep = 0;             // how far the player has climbed it
    int _iMaxStep = 0;          // its top
    int _iSelectStep = 0;       // the step whose stats and price are shown
    int _iDataCount = 0;        // lines of the list: the steps, and the empty ones above the top
    bool _bWarnnigSkip = false; // the player wants no question
    AutoMode climbing;
};
