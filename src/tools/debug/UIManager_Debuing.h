// The developers' panel. Its switches show how much parts of the field slow a device down, and how the field looks
// without them. It lies in PlayUIManager::TestUIContainer, which only developers see.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Debugging_Skill_Frame;
class Image;
class Material;
class Text;

// Shows some messages that float above the player's character.
class TestCodes : public Component {
public:
    void SimpleShaker_MsgTest();
    void MsgMover_MsgTest(); // shows them above the head, and as rows

    List<std::string> List_String{"100", "250", "치명타 999"};

    TestCodes() : Component(Steps::None) {}
};

class UIManager_Debuing : public Component {
public:
    static Ref<UIManager_Debuing> Find(); // the panel of the window manager; null if there is none

    // --- Memory
    void Click_ClearMemory();      // frees unused bodies and windows at once, and calls MemoryClear a second later
    void MemoryClear();            // frees everything else that is unused
    void Click_MemotyTest_OnOff(); // shows and hides the buttons for memory

    // --- Figures
    // Turns the player's character into another class. These are switches of the main screen, called by the names of
    // their actions.
    void ScreenSwitch(const std::string& operation);
    // These build figures anew: the first one the player's character several times in a row, the second one a random
    // figure in view as often.
    void SetPlayerController_Test();
    void ChangeChar_Test();
    void TellPcIndex(); // tells which model the player's character should have
    void CallNpc();     // puts the nearest NPC beside the player's character, in this client only

    // --- Tools and tests
    void ClickBebuggingButton();                       // shows and hides the panel for testing skills
    void OnClick_SKillEffectOptimize_New();            // switches GameOption::bSkillEffectNewOptimization
    void Process_SKillEffectOptimize_New(bool bClick); // the same if bClick; then writes how it is
    void ClickTools();                                 // shows and hides the buttons of the small tools
    void OpenTool(const std::string& tool);            // opens or closes a tool, see DeveloperTools
    // Starts a game on the open page of the event window: a throw that doesn't count, or the board game playing on its
    // own.
    void PlayEvent(const std::string& game);
    enum TestMode {
        MovesInNames,  // names show how their owners move
        StepsInChat,   // requested steps appear as lines in the chat
        FixedSteps,    // movement uses a fixed time step instead of the frame's length
        InventedBosses // the states of field bosses are invented, not from the server
    };
    void SwitchTest(int mode); // switches a TestMode on or off

    // --- Counts and checks
    void CountObjects();  // tells how many objects there are in all scenes
    void CheckEffects();  // writes effects that never end into the log
    void LockDebug();     // writes into the log what blocks the input now
    void HoldCharacter(); // keeps the player's character from acting, or lets it go

    // --- The ground
    void ClickMarks();       // shows and hides marks for the way, the view and occupied tiles
    void ClickServerMap();   // shows and hides the tiles around the character as the server has them
    void MoveTest(int step); // 1: the character keeps walking up the grid; -1: down; 0: it stops
    void CheckTile();        // switches on or off that a press on the ground shows the coordinates of the tile
    void TellTile(const Int3& tile);

    // --- Looks
    // Puts out the character's lamp, or lights it again if the map has one; until the next place.
    void Click_LightOnOff();
    void FogObjectSet();       // finds the objects that the switches below show, and sets the colours of lessons
    void OnClickPostProcess(); // switches the effects over the whole picture off or on
    void OnClickFogShader();   // switches between the usual and the thinner fog
    void OnClickFogActive();   // switches the fog off or on
    void UpdateUI_Fog();       // writes how the fog is now
    void OnClickTuotorial();   // switches the objects and the colours of the first lessons off or on
    void PlayCameraAction(int action);        // moves the camera to the nearest NPC, or back
    void SwitchEffect(const std::string& of); // an effect over the whole screen, by its name in VolumeProfile
    // Fades the screen: "Picture", "White", or "Place", which enters the present place again.
    void PlayFade(const std::string& look);
    void ShakeCamera();
    void ChangeBlur();  // each press blurs the picture more, and after the strongest blur not at all
    void StrikeField(); // a wave that starts at the player's character and shakes the whole picture

    void CorutineStop_Instate(const RunningRoutine& routine) { Stop(routine); }

    Ref<::TestCodes> TestCodes;
    Ref<Debugging_Skill_Frame> skillFrame_Tester;
    Ref<SceneObject> Bebugging_Panel, Bebugging_Button, _obj_MemoryTest, _obj_Tools;
    Ref<Text> _Text_LightOnOffOverride, Fog_Text, _Text_SKillEffectOptimizet;
    Ref<Image> Button_TileCheck;
    List<Ref<Image>> Button_Test; // one for each test mode
    std::shared_ptr<Material> FogMaterial, FogTempMaterial;
    List<Ref<SceneObject>> Fogs, Tutorials; // the objects that FogObjectSet found
    bool bTileCheckState = false;
    bool bPostActive = true, bFogActive = true, bTutorial = true;
    bool bShader = false;      // the thinner fog for weak devices is on
    std::string strShaderName; // the shader of the fog, once it was changed
    int Test_SetPlayerController_Test_Time = 1;
    RunningRoutine IE_TestChangeChar_Test;

    UIManager_Debuing() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    Routine IE_ChangeChar_Test();
    List<Ref<SceneObject>> thinned; // the fogs that the thinner fog has changed, and that get their density back
    float blur = 0;
    enum Light { AsMapSays = -1, Off = 0, On = 1 };
    int _i32_LightOnOffOverride = AsMapSays; // a Light
};
