// The buttons for hunting, quests, attacks, gathering, loot and player killing. PlayerControl does the attacks, the
// gathering and the picking up: their buttons only show its state, see ShowButtons.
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
    // Shows or hides a sign such as "automatic hunt", with the panel behind it.
    static void ShowSign(const Ref<Text>& sign, bool on);

    // --- Hunting by itself
    void ClickAuto(bool on); // begins or ends the hunt; a rider is told that he can't
    void AutoChanged();      // called when the player has pressed the toggle for hunting

    // --- Quests by themselves
    void ClickAutoQuest(); // ends them, or asks whether they should begin
    void ShowAutoQuest();  // shows whether quests run automatically
    void AutoQuestStart();
    // Fills a gauge and then does the next step of the quest.
    void StartAutoQuestGuage_BaseScreenUI(std::function<void()> action);

    // --- Attacking, gathering, picking up
    void ClickAttackButton();
    void ShowButtons();             // makes the buttons show the state of PlayerControl
    void AttackBtnActive(bool bOn); // lights up the attack button, with the effect of the player's class
    void AllAttackBtnOff();
    void InvokeAttackBtnOff(float seconds); // the same after that time
    void FirstLifeActionCheck(); // shows the gathering button if the character has entered the world with a tool
    void ClickLifeActionButton();
    void TogglePosChange(bool bLifeAction); // moves the gathering button into view, or out of it
    void AvailableTileCheck(int kind);      // offers to gather here; kind: see Gathering::iSaveTileIndex
    static std::string FindTypeItemIcon(int type, bool bOn); // the icon for an ItemDetailType; empty if it is no tool
    void ClickItemPickUp();                                  // takes the next thing, or stops him on his way to one
    void ReleaseAllToggle(); // ends attacks, picking up, gathering and the hunt, unless the window of dungeons is open

    // --- Player killing
    void ClickPK();                              // asks the server to switch player killing on or off
    bool CheckPkCool();                          // true if player killing may be switched off again
    void ClickPKProcess(bool on);                // shows whether he attacks players
    void PkCool(uint32_t ms, uint32_t originMs); // starts the cool-down: what is left, and the whole, in milliseconds
    void PkCool_Test() { PkCool(ui32TimeTick, ui32OriginTimeTick); }

    // --- Camera and touches
    void ClickCameraSmooth();
    static Vector2 ClickedPos();   // where a finger has touched the screen last; (0, 0) without one
    void ClickEffect_On();         // shows and sounds where a finger touches the interface; the mouse does neither
    void ShowPress(Vector2 place); // the sparks and the sound of such a touch, and of keys

    Ref<Toggle> Toggle_Auto, Toggle_Attack, Toggle_LifeAction, Button_Type2_PickUp;
    Ref<Text> Text_AutoBattle, Text_InvisibleMode, Text_AutoQuest;
    Ref<Image> Image_Icon_Auto, Image_AutoBattleRangeButton_Setting, QuestIconImg, Image_Attack, Image_LifeAction,
        Image_PickUpToggle, Image_PK;
    Ref<SceneObject> Image_Bg_Auto, objAutoOnEff, Image_Bg_AutoQuest, QuestAutoEff, Image_PKBg, objPKOnEff;
    Ref<Slider> QuestAutoGuage;
    List<Ref<SceneObject>> _AttackBtnEff; // one for each class
    Ref<Button> Button_LifeAction, Button_Pk;
    Ref<SimpleSlider_Cool> simpleSlider_PKCool;
    Ref<CoolTimeCon> Text_PKCoolTime;
    Ref<SceneObject> ClickEffect;
    Ref<ParticleSystem> ClickEffect_Particle;
    // Where the gathering button stands in view, and outside the screen.
    Vector2 vec_InSide{-208, 180}, vec_OutSide{508, 180};
    // With these times developers try the cool-down, in milliseconds.
    uint32_t ui32TimeTick = 10'000, ui32OriginTimeTick = 30'000;

private:
    void SetHunt(bool on); // begins or ends the hunt; an invisible character is told that it can't
    void HideAutoBattle();
    void StopAutoBattle();
    // The ItemDetailType of the tool that is worn; without one, that of the tool for the present place.
    int LifeActionKind() const;
    void ShowTool(int kind, bool on); // kind: as LifeActionKind tells it

    bool isLifeActionInside = false;
    float pickUpPressedAt = 0; // seconds of real time
};
