// The fortunes. Each tab has steps with three options, which the player draws again until he likes them. When all
// options of a step are of one type, he can fix the step. Enough fixed steps of the same type complete a set. Each tab
// has several pages, of which one counts.
#pragma once

#include "engine/Math.h"
#include "protocol/enums/GrowthActions.h"
#include "ui/framework/UICon.h"
#include "ui/growth/fortune/FortuneRows.h"

class ItemIcon_New;
struct CostDataInfo;
struct FortuneInfo;
class _TextData_FortuneCostInfo;

class UICon_Fortune : public UICon {
public:
    // --- What is shown (UICon_Fortune.cpp)
    void Open() override; // called when the server has sent the fortunes
    void Close() override;
    void ClickMainTab(int iIndex);
    void CilckSubTab(int iIndex);
    void OptionReload();                  // draws the step anew
    void ShowMeans();                     // the bag has changed: shows how many stones it has now
    void ShowWhetherOpen();               // the player's level opens the step, or covers it
    void FortuneSetInfo(bool bSetActive); // lists the completed sets; bSetActive: they light up
    void SizeChange();
    void UpdateContentsPower();
    void ClickProb();
    void ClickAllSet();
    void Click_PresetApplyButton();
    // While options are drawn automatically nothing else can be changed. A press then tells the player so.
    bool IsAuto() const { return _bAuto; }
    static void TellAuto();
    bool GetLockCheck() const; // while this is true, options can't be locked or unlocked
    int ActivePage() const;    // the page that counts, from 0

    // --- What the player asks for (UICon_Fortune_Requests.cpp)
    void FortuneInsert();                 // draws options
    void FortuneConfirmed();              // fixes the step
    void FortuneReset();                  // opens a fixed step again
    void FortunePresetChange(int iIndex); // uses another page; iIndex: from 0
    void FortunePresetAdd(int iIndex);    // buys this page
    void FortuneAutoInsert();             // starts an automatic run, or stops it

    // --- What the server has done to the fortunes
    void FortuneInsertProcess();    // drawn options
    void FortuneConfirmedProcess(); // fixed the step
    void FortuneResetProcess();     // reset it, so that options can be drawn again
    void FortunePresetProgress();   // changed to another page, or sold one
    void FortuneOptionLockSet();    // locked an option, or unlocked it

    List<Ref<SceneObject>> _MainTab, _MainTabSelected, _SubTab, _SubTabSelected;
    List<Ref<Text>> _Text_MainTab, _Text_SubTab;
    List<Ref<ListItem_FortuneOption>> _ListItem_FortuneOption;
    List<Ref<ListItem_FortuneSetEff>> _ListItem_FortuneSetEff;
    List<Ref<ListItem_FortunePreset>> _ListItem_FortunePreset;
    Ref<Image> _Button_Insert, _Button_OK, _Button_Reset, _Button_Auto;
    Ref<Text> _Text_Auto, _Text_Cost, _Text_HeldCount, _Text_HeldName, _Text_ContentsPower, _Text_LevelLock,
        _Text_NoSet, _Text_WhyOpen;
    Ref<ItemIcon_New> _CostIcon, _HeldIcon;
    Ref<SceneObject> _LevelLockCon, _SetSuccessEffect, _CenterCon, _RightCon, _TextEffectCon;
    int _iMainTabIndex = 0, _iSubTabIndex = 0; // the tab and the step that are shown

protected:
    void Step() override;

private:
    using Options = List<std::shared_ptr<FortuneInfo>>;
    const Options* CurrentOptions() const;
    const _TextData_FortuneCostInfo* CurrentCost() const;
    int LockedCount() const;
    void ShowOptions(const Options& options);
    void ShowNext(const Options& options);
    void ShowStones(bool isNextStep);
    int StonesFor(int locked) const;              // how many stones a draw costs; each locked option makes it dearer
    static bool HasFound(const Options& options); // whether an option that isn't locked has the type of a locked one
    static bool IsFixed(const Options& options);
    // Why no automatic run can begin with these options: the key of a text, or null.
    const char* WhyNotAuto(const Options& options) const;
    void ShowPages();
    void ShowPicture();

    bool GetCostItemCnt() const;      // whether there are enough stones for a draw
    void TellLack() const;            // says that there aren't
    bool GetFortuneTypeCheck() const; // whether all options of the step are of one type
    bool IsCelebrating() const;       // for a moment after a draw that made them so
    // These arguments are keys of texts; null: the usual text.
    void Ask(const char* content, const char* title, const char* yes, void (UICon_Fortune::*then)());
    void AskPrice(const char* content, const CostDataInfo& price, void (UICon_Fortune::*then)());
    // Asks first if all options are of one type, since a draw would lose them.
    void AskIfAllMatch(void (UICon_Fortune::*draw)());
    void AskWhetherToDraw();
    void SendInsert();
    void DrawWith(int64_t stones); // stones: their key
    void Send(int what, int page); // what: a FortuneAction
    void SendConfirm() { Send(FortuneAction::Fix, ActivePage()); }
    void SendReset() { Send(FortuneAction::Reset, ActivePage()); }
    void SendPresetAdd() { Send(FortuneAction::BuyPage, _iPresetAddIndex); }
    void AskForAuto();
    void AutoInsert();
    void StopAuto();
    void DrawAgainOrStop(const Options& options); // called for each answer of an automatic draw
    void ShowSetSuccess();
    Routine FortuneInsertAutoCo(int64_t iUnique); // draws with these stones, a moment later

    bool _bSkip() const;                                  // the player doesn't want to be asked before a draw
    bool _bAuto = false;                                  // options are drawn automatically
    int _iPresetAddIndex = 0;                             // the page that the player is asked to buy
    std::string _strCostItemIconName;                     // the picture of the stones
    Dictionary<int, Ref<SceneObject>> _Dic_FortunePrefab; // the picture of each tab
    Ref<FortuneEffectData> _FortuneEffectData;
    Vector2 shownSize; // size of the screen at the last look
    RunningRoutine _InsertDelayCo;
};
