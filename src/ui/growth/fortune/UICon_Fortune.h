// The fortunes: each tab has steps with three options, which are drawn until they please. A step whose options are all
// of one type can be fixed, and enough fixed steps of a type make a set. A tab has pages to switch between.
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
    void Open() override; // with the server's answer
    void Close() override;
    void ClickMainTab(int iIndex);
    void CilckSubTab(int iIndex);
    void OptionReload();
    void FortuneSetInfo(bool bSetActive); // the complete sets; true: they light up
    void SizeChange();
    void UpdateContentsPower();
    void ClickProb();
    void ClickAllSet();
    void Click_PresetApplyButton();
    bool GetLockCheck() const; // options can't be locked now
    bool TellsAuto() const;    // options are drawn by themselves, and nothing else can be changed meanwhile
    int ActivePage() const;

    // --- What the player asks for (UICon_Fortune_Requests.cpp)
    void FortuneInsert();
    void FortuneConfirmed();
    void FortuneReset();
    void FortunePresetChange(int iIndex);
    void FortunePresetAdd(int iIndex);
    void FortuneAutoInsert();

    // --- What the server has done to the fortunes
    void FortuneInsertProcess(); // options were drawn
    void FortuneConfirmedProcess();
    void FortuneResetProcess();
    void FortunePresetProgress();
    void FortuneOptionLockSet();

    List<Ref<SceneObject>> _MainTab, _MainTabSelected, _SubTab, _SubTabSelected;
    List<Ref<Text>> _Text_MainTab, _Text_SubTab;
    List<Ref<ListItem_FortuneOption>> _ListItem_FortuneOption;
    List<Ref<ListItem_FortuneSetEff>> _ListItem_FortuneSetEff;
    List<Ref<ListItem_FortunePreset>> _ListItem_FortunePreset;
    Ref<Image> _Button_Insert, _Button_OK, _Button_Reset, _Button_Auto;
    Ref<Text> _Text_Auto, _Text_Cost, _Text_HeldCount, _Text_HeldName, _Text_ContentsPower, _Text_LevelLock,
        _Text_NoSet, _Text_WhyOpen;
    Ref<ItemIcon_New> _CostIcon, _HeldIcon;
    Ref<SceneObject> _LevelLockCon, _SetSuccessEffect, _CenterCon, _RightCon, _HeldCon, _TextEffectCon;
    int _iMainTabIndex = 0, _iSubTabIndex = 0; // the tab and its step that are shown

protected:
    void Step() override;

private:
    using Options = List<std::shared_ptr<FortuneInfo>>;
    const Options* CurrentOptions() const;
    const _TextData_FortuneCostInfo* CurrentCost() const;
    int LockedCount() const;
    void ShowOptions(const Options& options);
    enum class Next { Draw, Lock, Fix }; // what the player has to do with the options
    Next NextStep(const Options& options) const;
    void ShowNext(Next next);
    void ShowStones(bool isNextStep);
    int StonesFor(int locked) const;                    // a draw with so many locked options: each costs more
    static int MatchingCount(const Options& options);   // with the first that isn't empty
    static bool HasFound(const Options& options);       // another one of the type that is locked
    static bool WouldLoseMatch(const Options& options); // by the next draw, since it isn't locked
    void ShowPages();
    void ShowPicture();

    bool GetCostItemCnt() const;      // says when there is too little
    bool GetFortuneTypeCheck() const; // all options of the step are of one type
    // Keys of texts; null for the usual ones.
    void Ask(const char* content, const char* title, const char* yes, void (UICon_Fortune::*then)());
    void AskPrice(const char* content, const CostDataInfo& price, void (UICon_Fortune::*then)());
    void AskIfAllMatch(void (UICon_Fortune::*draw)()); // and draws: a whole set would be gone
    void AskWhetherToDraw();
    void SendInsert();
    void DrawWith(int64_t stone);
    void Send(int what, int page); // a FortuneAction
    void SendConfirm() { Send(FortuneAction::Fix, ActivePage()); }
    void SendReset() { Send(FortuneAction::Reset, ActivePage()); }
    void SendPresetAdd() { Send(FortuneAction::BuyPage, _iPresetAddIndex); }
    void AskForAuto();
    void AutoInsert();
    void StopAuto();
    void DrawAgainOrStop(const Options& options); // the automatic draw has got its answer
    void ShowSetSuccess();
    Routine FortuneInsertAutoCo(int64_t iUnique);

    // The player wants no question before a draw. Under its key that is kept until the game ends.
    bool _bSkip = false;
    static constexpr const char* SkipKey = "ConfirmFortuneInsert";
    bool _bAuto = false;                                  // options are drawn by themselves
    int _iPresetAddIndex = 0;                             // the page that the player is asked about
    std::string _strCostItemIconName;                     // of the stones
    Dictionary<int, Ref<SceneObject>> _Dic_FortunePrefab; // pictures by tab
    Ref<FortuneEffectData> _FortuneEffectData;
    Vector2 shownSize; // of the screen
    RunningRoutine _InsertDelayCo;
};
