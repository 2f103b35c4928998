// The window of soul fires. Each fire has a board with its steps, and the player raises it step by step. Once a fire
// has reached its last step, the slots of its steps can be refined. Both can run automatically until something is
// missing.
#pragma once

#include "protocol/Forward.h"
#include "protocol/SoulFires.h"
#include "protocol/enums/GrowthLimits.h"
#include "ui/framework/Delegates.h"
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
    static constexpr int StepCount = Limits::SoulFireSteps;

    void Open() override;
    void Close() override;
    void ClickMainTab(int GroupIndex); // opens this fire; from 1
    void ClickEnchantButton();         // one try
    void ClickAutoEnchantButton();     // starts an automatic run
    void ClickAutoEnchantStopButton(); // no further try follows
    void ClickMessageSkipButton();     // switches the question before a try off or on
    void ClickToolTip();

    void ReceiveEnchantResult(const SP_SOULFIRE_ENFORCE& SoulFireEnchat); // the server's answer to a try
    void UpdateInfo();
    void UpdateSoulFire(); // shows how many soul fires the player has
    void UpdateContentsPower();
    void SetCurrentSoulFireDetail_OpenGroup_CurStap(); // draws the board anew

    static int StepOf(int group); // the step that the fire has reached; group: from 1
    static int LevelOf(FireSlot slot);
    // The first slot of the fire that isn't at its highest level yet.
    static std::optional<FireSlot> SlotToRefine(int group);

    // The table rows of a fire, step by step, and those of its slots, level by level; null if there are none.
    static const List<_TextData_SoulFire*>* StepsOf(int group);
    static const List<_TextData_SoulFireEnchantInfo*>* LevelsOf(int group);
    // The table row of what a try would bring; null after the last step or level.
    static const _TextData_SoulFire* NextStep(int group);
    static const _TextData_SoulFireEnchantInfo* NextLevel(FireSlot slot);

    // The key of a text that says what the player lacks for this step or level; null if he lacks nothing.
    static const char* WhyNotTry(const _TextData_SoulFire& next);
    static const char* WhyNotTry(const _TextData_SoulFireEnchantInfo& next);

    List<Ref<SoulFireMainTab>> _MainTabButtonList; // the layout has only the first tab; the others are copies
    List<Ref<SceneObject>> _BackgroundObjectList;  // one for each tab
    Ref<RectTransform> _SoulFireConRectTr, _EffectTr;
    Ref<SoulFIreInfoCon> _SoulFIreInfoCon;
    Ref<SceneObject> _MessageSkilObject, _AutoEnchantButtonConObject, _ScreenLockObject, _BotButtonCon, _SuccessEffect,
        _FailEffect;
    Ref<Text> _SoulFireText, _ContentsPowerText;
    Ref<SceneObject> Obj_Closed; // says that these steps can't be refined

private:
    void SetTab(); // makes a tab for each fire
    Ref<SoulFireDetailCon> FindSoulFire(int GroupIndex);
    void ComputeSoulFireSize();
    // Question and warning are keys of texts.
    void Ask(const char* question, const char* warning, const Delegate_ConfirmReceive_Type1& answer);
    bool IsRefining() const; // whether the buttons refine a slot now, or raise the fire
    FireSlot ChosenSlot() const;
    void StartTry();
    void AnswerRun(bool confirm); // whether an automatic run begins
    void SetRunning(bool on);
    void SoulFireStepUpStart();
    void SoulFireEnchantStart();
    void Send(int type, int step);                        // type: a SoulFireTry; step: the slot, from 1
    Routine EnchantResultCoroutine(int Type, int Result); // shows the result, and goes on with an automatic run
    void ShowEffect(int Type, int Result);
    void GoOn(int Type); // starts the next try of an automatic run; if something is missing, says what and ends the run
    void Finish();       // no further try follows: the player can use the window again
    void ViewResult();   // if a try has succeeded, shows what it has brought

    Dictionary<int, Ref<SoulFireDetailCon>> _dicSoulFire; // the boards that were made so far, by fire
    Ref<SoulFireDetailCon> _CurrentSoulFireDetail;
    int _CurrentGroupIndex = 0;
    int _FirstGroup = 0;       // the first fire in the table, which is shown when the window opens
    bool _MessageSkip = false; // the player doesn't want to be asked before a try
    bool _AutoEnchant = false; // an automatic run is on
    bool _IsSuccess = false;   // a try has succeeded since the last reward was shown
};

class SoulFireMainTab : public Component {
public:
    void SetSoulFireGroup(int Index); // Index: the number of the fire; 0: none
    bool SetSelect(int GroupIndex);   // marks the tab if it belongs to this fire; returns whether it does
    void ClickTabButton();

    Ref<UICon_SoulFire> _SoulFire;
    Ref<SceneObject> _SelectObject;
    Ref<Text> _TabNameText;
    int _SoulFireGroupIndex = 0;

    SoulFireMainTab() : Component(Steps::None) {}
};
