// The soul fires: each is a board of 24 steps. A fire is raised step by step; once it has reached the last one, the
// slots of its steps can be refined. Both can repeat themselves until something runs short.
#pragma once

#include "protocol/Forward.h"
#include "protocol/enums/GrowthLimits.h"
#include "ui/framework/UICon.h"

class RectTransform;
class SoulFIreInfoCon;
class SoulFireDetailCon;
class SoulFireMainTab;
class Text;
class _TextData_SoulFire;
class _TextData_SoulFireEnchantInfo;

class UICon_SoulFire : public UICon {
public:
    static constexpr int StepCount = Limits::SoulFireSteps, LastLevel = 10;

    void Open() override;
    void Close() override;
    void ClickMainTab(int GroupIndex);
    void ClickEnchantButton();
    void ClickAutoEnchantButton();
    void ClickAutoEnchantStopButton();
    void ClickMessageSkipButton();
    void ClickToolTip();

    void ReceiveEnchantResult(const SP_SOULFIRE_ENFORCE& SoulFireEnchat);
    void UpdateInfo();
    void UpdateSoulFire(); // how much the player has
    void UpdateContentsPower();
    void SetCurrentSoulFireDetail_OpenGroup_CurStap(); // draws the board anew

    static int StepOf(int group); // from 1
    // Slots are counted through all groups.
    static int FirstSlotOf(int group) { return (group - 1) * StepCount; }
    static int LevelOf(int flatIndex);                 // of a slot
    static std::optional<int> SlotToRefine(int group); // the first that isn't at its last level

    // What the player lacks for that step or level: the key of a text, or null.
    static const char* WhyNotTry(const _TextData_SoulFire& next);
    static const char* WhyNotTry(const _TextData_SoulFireEnchantInfo& next);

    List<Ref<SoulFireMainTab>> _MainTabButtonList; // the first is copied for more
    List<Ref<SceneObject>> _BackgroundObjectList;  // by tab
    Ref<RectTransform> _SoulFireConRectTr, _EffectTr;
    Ref<SoulFIreInfoCon> _SoulFIreInfoCon;
    Ref<SceneObject> _MessageSkilObject, _AutoEnchantButtonConObject, _ScreenLockObject, _BotButtonCon, _SuccessEffect,
        _FailEffect;
    Ref<Text> _SoulFireText, _ContentsPowerText;
    Ref<SceneObject> Obj_Closed; // tells of the steps that can not be refined

private:
    void SetTab(); // one for each group
    Ref<SoulFireDetailCon> FindSoulFire(int GroupIndex);
    void ComputeSoulFireSize();
    void Ask(const char* question, const char* warning, std::function<void(bool)> answer); // keys of texts
    bool IsRefining() const; // what the buttons do now: refine a slot, or raise the fire
    int ChosenSlot() const;  // of this fire, from 0
    void StartTry();
    void SoulFireStepUpStart();
    void SoulFireEnchantStart();
    void Send(int type, int step);
    Routine EnchantResultCoroutine(int Type, int Result);
    void ShowEffect(int Type, int Result);
    void GoOn(int Type); // with the next try, or ends the run: says what is missing, if anything is
    void Finish();
    void ViewResult();

    Dictionary<int, Ref<SoulFireDetailCon>> _dicSoulFire; // boards made so far, by group
    Ref<SoulFireDetailCon> _CurrentSoulFireDetail;
    int _CurrentGroupIndex = 0;
    int _FirstGroup = 0;       // of the table: it opens there
    bool _MessageSkip = false; // it tries without asking first
    bool _AutoEnchant = false; // one try after the other
    bool _IsSuccess = false;   // since the last reward was shown
};

class SoulFireMainTab : public Component {
public:
    void SetSoulFireGroup(int Index); // 0: none
    bool SetSelect(int GroupIndex);   // true when that is its own
    void ClickTabButton();

    Ref<UICon_SoulFire> _SoulFire;
    Ref<SceneObject> _SelectObject;
    Ref<Text> _TabNameText;
    int _SoulFireGroupIndex = 0;

    SoulFireMainTab() : Component(Steps::None) {}
};
