// The switches for hunting, quests, attacks, gathering, loot and player killing. Those for attacks, gathering and loot
// only show what the player's control does, see ShowButtons.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "ui/hud/screen/ScreenPart.h"

class Button;
class CoolTimeCon;
class Image;
class ParticleSystem;
class SceneObject;
class SimpleSlider_Cool;
class Slider;
class Text;
class Toggle;

class ActionButtons : public ScreenPart {
public:
    static void ShowSign(const Ref<Text>& sign, bool on); // what happens now, with the ground that it stands on

    // --- Hunting by itself
    void ClickAuto(bool on);
    void HuntForQuest(); // until its goals are reached; from horseback, too
    void EndHuntForQuest();
    void AutoChanged(); // the player has pressed its toggle

    // --- Quests by themselves
    void ClickAutoQuest();
    void PressAutoQuest(); // by the player, who wants the hunt for it to end, too
    void ShowAutoQuest();  // on or off
    void AutoQuestStart();
    void StartAutoQuestGuage_BaseScreenUI(std::function<void()> action);

    // --- Attacking, gathering, picking up
    void ClickAttackButton();
    void ShowButtons();             // as the player's control says
    void AttackBtnActive(bool bOn); // lights it up in the way of the player's class
    void AllAttackBtnOff();
    void ClickLifeActionButton();
    void TogglePosChange(bool bLifeAction); // brings the life-action button in, or takes it away
    void AvailableTileCheck(int kind);      // offers what can be done there; kinds are those of the tools for it
    static std::string FindTypeItemIcon(int type, bool bOn); // empty for what is no tool
    void FirstLifeActionCheck();                             // for the tool that the player comes in with
    void ClickItemPickUp();
    void ReleaseAllToggle();

    // --- Player killing
    void ClickPK();                              // asks the server to switch it
    bool CheckPkCool();                          // none runs
    void ClickPKProcess(bool on);                // shows what the server answered
    void PkCool(uint32_t ms, uint32_t originMs); // what is left, and of how much
    void PkCool_Test() { PkCool(ui32TimeTick, ui32OriginTimeTick); }

    // --- Camera and touches
    void ClickCameraSmooth();
    static Vector2 ClickedPos(); // of the last touch, on the screen; zero without one
    void ClickEffect_On();

    Ref<Toggle> Toggle_Auto, Toggle_Attack, Toggle_LifeAction, Button_Type2_PickUp;
    Ref<Text> Text_AutoBattle, Text_InvisibleMode, Text_AutoQuest;
    Ref<Image> Image_Icon_Auto, Image_AutoBattleRangeButton_Setting, QuestIconImg, Image_Attack, Image_LifeAction,
        Image_PickUpToggle, Image_PK;
    Ref<SceneObject> Image_Bg_Auto, objAutoOnEff, Image_Bg_AutoQuest, QuestAutoEff, Image_PKBg, objPKOnEff;
    Ref<Slider> QuestAutoGuage;
    List<Ref<SceneObject>> _AttackBtnEff; // by job
    Ref<Button> Button_LifeAction, Button_Pk;
    Ref<SimpleSlider_Cool> simpleSlider_PKCool;
    Ref<CoolTimeCon> Text_PKCoolTime;
    Ref<SceneObject> ClickEffect;
    Ref<ParticleSystem> ClickEffect_Particle;
    Vector2 vec_InSide{-208, 180}, vec_OutSide{508, 180}; // where the life-action button stands
    uint32_t ui32TimeTick = 0, ui32OriginTimeTick = 0;    // for trying the cool-down

private:
    void FollowAuto(); // the hunt begins or ends as its toggle says
    void HideAutoBattle();
    void StopAutoBattle();
    int LifeActionKind() const; // the tool's, or without one that of the place
    void ShowTool(int kind, bool on);

    bool isLifeActionInside = false;
    bool huntsForQuest = false; // the player hasn't switched it on himself
};
