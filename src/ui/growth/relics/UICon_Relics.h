// The window of relics. A relic is a picture whose parts the player restores one after another; each part gets one of
// several outcomes. Restoring can run automatically, through all parts of a relic or on one part until it has its best
// outcome.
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

    // --- Choosing a relic and a part
    void ClickMainTab(int maintab);
    void ClickSubTab(int Subtab); // a second press folds the group up
    void ClickInnerTab(const Ref<RelicInnerTabButton>& tab);
    const _TextData_RelicPartsInfo* CurrentPart() const; // the chosen part; null if none was chosen yet
    void SetSelectEff(const Ref<RelicIcon>& relicIcon);  // marks the slot that was chosen
    void SetCompleteEff(bool isComplete);                // the glow of a relic whose parts are all restored, or not yet
    void SetClimaxCompleteEff(bool isComplete);          // that of a relic at its climax, in place of the other one
    void UpdateContentsPower();
    bool IsRelicClimaxTry() const; // whether the chosen relic can be brought to a climax
    bool IsLevelTooLow() const;    // whether the chosen relic opens only at a higher level of the player
    void OpenWithLevel();          // the player's level has changed: opens the chosen relic if it was only locked by it
    void ClickCollectionEffCon();  // shows what all relics give, in place of the part
    void ClickRelicEffect();       // shows what the chosen relic gives
    void ClickExitCollectionEffCon();
    void ClickPartEffect(); // shows what the chosen part gives

    // --- Restoring
    void ClickRestoreBtn();
    void ClickAutoBtn(); // starts an automatic run, or stops it
    void ClickSkipBtn(); // switches questions before restoring off or on
    // iOldOption: the outcome that the part had before; 0: none.
    void ReceiveEnchantResult(const SP_RELICS_OPEN& result, int iOldOption);
    // Whether a result is shown after this end of a request; if so, the result ends the restoring.
    bool ShowsResult(RequestEnd how) const;
    // True from a request on until its result has been shown. Tabs and slots are covered meanwhile.
    bool bisRestoring() const { return isRestoring; }
    void SetRestoring(bool on);

    // An automatic run restores all parts one after the other, or one part until it has its best outcome.
    enum class Run { None, AllParts, OnePart };
    Run run = Run::None;
    bool IsRunning() const { return run != Run::None; }
    bool bAuto() const { return run == Run::AllParts; }
    bool bRestoreAuto() const { return run == Run::OnePart; }
    std::string completeMaterial = "Relic_Complete";
    List<Ref<SceneObject>> List_MainTab, Image_MainTabSelected;
    List<Ref<Text>> Text_MainTab;
    List<Ref<Image>> Image_MainTabDropDown; // the arrows that unfold the sub tabs
    List<Ref<SceneObject>> List_SubTab;     // the first child of each is its heading, and the relics come after it
    List<Ref<SceneObject>> Image_SubTabSelected;
    List<Ref<Text>> Text_SubTab;
    Ref<RelicCollectionCon> CollectionCon;
    Ref<RelicPartsInfoCon> PartsInfoCon;
    Ref<RelicOpenEffConfirm> OpenEffConfirm;
    Ref<Text> text_power, Text_NeedLevel, _Text_TimeLimit;
    Ref<SceneObject> Obj_Block; // the cover while something is being restored
    List<Ref<SceneObject>> Eff_InActivate, Eff_Activate, Eff_ClimaxActivate;
    Ref<SceneObject> Eff_Success, _SuccessEffect, _FailEffect, _SelectEff4, _SelectEff8, _NextEff, Obj_SkipCheckMark;
    Ref<RectTransform> LockObjectRectTr, RelicContentsRectTr, _EffectTr, _NextRelicEffTr;
    Ref<Button> Btn_Close;

private:
    void ClickDropDown(int tabIndex);
    void CloseDropDown(int tabIndex);
    int GetTabIdx(int mainTab, int subTab) const; // the number of that RelicRegion
    void ShowLevelLock(int level);
    void ShowBoard(const _TextData_RelicInfo& relic);
    Ref<RelicDetailCon> EnsureBoard(const _TextData_RelicInfo& relic);
    void ShowNextPart();     // does nothing while the window is still opening: Open does it at the end
    void delaySelectRelic(); // chooses the part that comes next, and shows what the relic gives; doesn't wait any more
    void ResetNextSlot();    // marks the slot of that part
    void HideBoard();        // with all that glows around it

    void Ask(const std::string& title, const std::string& question, std::function<void()> yes);
    void Pay(const std::function<void()>& restore); // for the chosen part, or the first try of a run
    void Request();                                 // asks the server to restore the chosen part
    void SetRun(Run now);
    void StartRun(Run newRun);
    void StopRun(); // the player has stopped the run; the try that is under way still ends
    void EndRun();  // no further try follows, neither of a run nor of the player
    Routine SetOpenResult(SP_RELICS_OPEN result, int iOldOption);
    void ShowResultEffect(const SP_RELICS_OPEN& result);
    void AfterClimax(const SP_RELICS_OPEN& result);
    bool RunGoesOn(const SP_RELICS_OPEN& result) const; // whether the run sends another request after this result
    void TellRestored(const SP_RELICS_OPEN& result, int iOldOption);
    void ShowReward(int part, int option);

    Dictionary<int, Ref<RelicDetailCon>> DicRelicDetail; // the boards that were made so far, by relic
    Ref<RelicInnerTabButton> currentInnerTab;
    RunningRoutine showing;          // shows the last result
    Ref<RelicDetailCon> SelectRelic; // the board that is shown
    int iMainTab = 0, iSubTab = -1;  // the open tabs; -1: every group is folded up
    bool bIsSkipConfirm = false;     // the player doesn't want to be asked
    bool isRestoring = false;
    bool isFirst = true; // the window was just opened, and its parts aren't in their places yet
    bool IsStillOpening() const { return isFirst; }
    int lastResultId = 0; // the part whose reward is still to be shown when the run stops
};

Ref<UICon_Relics> RelicWindow(); // null while the window has never been opened
