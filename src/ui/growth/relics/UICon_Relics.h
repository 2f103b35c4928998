// The relics: pictures whose parts the player restores one after another, each with one of its outcomes. Restoring can
// repeat itself: through the parts of a relic, or on one part until it has its best outcome.
#pragma once

#include "protocol/Growth.h"
#include "ui/framework/UICon.h"

class Image;
class RectTransform;
class RelicCollectionCon;
class RelicDetailCon;
class RelicIcon;
class RelicInnerTabButton;
class RelicOpenEffConfirm;
class RelicPartsInfoCon;
class Text;
class _TextData_RelicInfo;
class _TextData_RelicPartsInfo;
enum class RequestEnd;

class UICon_Relics : public UICon {
public:
    void Open() override;
    void Close() override;

    // --- Which relic
    void ClickMainTab(int maintab);
    void ClickSubTab(int Subtab); // once more folds it up
    void ClickInnerTab(const Ref<RelicInnerTabButton>& tab);
    const _TextData_RelicPartsInfo* CurrentPart() const; // the chosen one; null before the first
    void SetSelectEff(const Ref<RelicIcon>& relicIcon);
    void SetCompleteEff(bool isComplete);
    void SetClimaxCompleteEff(bool isComplete);
    void UpdateContentsPower();
    bool IsRelicClimaxTry() const; // the chosen relic allows it
    void ClickCollectionEffCon();  // what all relics give, in place of the part
    void ClickRelicEffect();       // and what the chosen one gives
    void ClickExitCollectionEffCon();
    void ClickPartEffect(); // what the chosen part gives

    // --- Restoring
    void ClickRestoreBtn();
    void ClickAutoBtn();                                                     // starts a run, and stops it
    void ClickSkipBtn();                                                     // no questions
    void ReceiveEnchantResult(const SP_RELICS_OPEN& result, int iOldOption); // 0: the part had none
    bool ShowsResult(RequestEnd how) const; // after a request that ended so; the result frees the window

    bool bAuto = false;        // restores part after part
    bool bRestoreAuto = false; // restores one part until it is at its best
    std::string completeMaterial = "Relic_Complete";
    List<Ref<SceneObject>> List_MainTab, Image_MainTabSelected;
    List<Ref<Text>> Text_MainTab;
    List<Ref<Image>> Image_MainTabDropDown; // arrows of the sub tabs
    List<Ref<SceneObject>> List_SubTab;     // the first child is the head, relics follow
    List<Ref<SceneObject>> Image_SubTabSelected;
    List<Ref<Text>> Text_SubTab;
    Ref<RelicCollectionCon> CollectionCon;
    Ref<RelicPartsInfoCon> PartsInfoCon;
    Ref<RelicOpenEffConfirm> OpenEffConfirm;
    Ref<Text> text_power, Text_NeedLevel, _Text_TimeLimit;
    Ref<SceneObject> Obj_Block; // shown while the server restores; tabs and slots wait
    bool MustWait() const { return Obj_Block->ActiveSelf(); }
    List<Ref<SceneObject>> Eff_InActivate, Eff_Activate, Eff_ClimaxActivate;
    Ref<SceneObject> Eff_Success, _SuccessEffect, _FailEffect, _SelectEff4, _SelectEff8, _NextEff, Obj_SkipCheckMark;
    Ref<RectTransform> LockObjectRectTr, RelicContentsRectTr, _EffectTr, _NextRelicEffTr;
    Ref<Button> Btn_Close;

private:
    void ClickDropDown(int tabIndex);
    void CloseDropDown(int tabIndex);
    int GetTabIdx(int mainTab, int subTab) const { return subTab + mainTab * 10; } // as the table numbers them
    void ShowLevelLock(int level);
    void ShowBoard(const _TextData_RelicInfo& relic);
    Ref<RelicDetailCon> FindBoard(const _TextData_RelicInfo& relic);
    void OnceOpen(const char* name, void (UICon_Relics::*step)()); // now, or when the window stands still
    void delaySelectRelic();
    void ResetNextSlot();
    void HideBoard();

    void Ask(const std::string& title, const std::string& question, std::function<void()> yes);
    void Request(); // for the chosen part
    bool IsRunning() const { return bAuto || bRestoreAuto; }
    void StartRun(bool repeatsPart);
    void StopRun(); // the player wants no more
    void EndRun();
    Routine SetOpenResult(SP_RELICS_OPEN result, int iOldOption);
    void ShowResultEffect(const SP_RELICS_OPEN& result);
    void AfterClimax(const SP_RELICS_OPEN& result);
    bool CanPayNext() const;  // another try
    bool RepeatsPart() const; // the run does: the part isn't at its best yet
    void AfterPart(const SP_RELICS_OPEN& result);
    void AfterLastPart(const SP_RELICS_OPEN& result, int iOldOption);
    void AfterFailure(int code, bool isAlive);
    void ShowReward(int part, int option);

    Dictionary<int, Ref<RelicDetailCon>> DicRelicDetail; // boards made so far, by relic
    Ref<RelicInnerTabButton> currentInnerTab;
    RunningRoutine showing;          // the last result
    Ref<RelicDetailCon> SelectRelic; // the board on show
    int iMainTab = 0, iSubTab = -1;  // the open one, -1: none
    bool bIsSkipConfirm = false;     // the player wants no question
    bool isFirst = true;             // the window is still opening: its places aren't measured yet
    bool bisRestoring = false;       // buttons wait for an answer
    int lastResultId = 0;            // the part whose reward is still to be shown when a run stops
};

Ref<UICon_Relics> RelicWindow(); // none while it has never been opened
