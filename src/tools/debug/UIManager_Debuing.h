// The developers' panel: switches that show what the field costs on a device and how it looks without some of its
// parts. It stands in PlayUIManager::TestUIContainer, which only developers see.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Debugging_Skill_Frame;
class Image;
class Material;
class Text;

// Floats a few messages over the own character.
class TestCodes : public Component {
public:
    void SimpleShaker_MsgTest();
    void MsgMover_MsgTest(); // over the head and as rows

    List<std::string> List_String{"100", "250", "치명타 999"};

    TestCodes() : Component(Steps::None) {}
};

class UIManager_Debuing : public Component {
public:
    static Ref<UIManager_Debuing> Find(); // the window manager's; none without one

    // --- Memory: the kept bodies go at once, everything else that is kept a second later
    void Click_ClearMemory();
    void MemoryClear();
    void Click_MemotyTest_OnOff();

    // --- Figures
    // The own character as another class: the main screen's switches for that, by their operations.
    void ScreenSwitch(const std::string& operation);
    // They are put together anew: the own one so often at once, or as many times somebody in view.
    void SetPlayerController_Test();
    void ChangeChar_Test();
    void TellPcIndex(); // of the look of whoever has come last
    void CallNpc();     // the nearest one stands beside the own character, for this client

    // --- Tools and tests
    void ClickBebuggingButton();            // shows and hides the panel that tries skills
    void ClickTools();                      // shows and hides the buttons of the small ones
    void OpenTool(const std::string& tool); // see DeveloperTools; once more closes it
    // On the page of the event window that is open: a throw that counts for nothing, and the board game by itself.
    void PlayEvent(const std::string& game);
    // Test modes: how somebody moves in place of his name, asked moves as lines of the chat, moves by the fixed step
    // instead of the frame's length, and invented states of the field's bosses in place of what the server says.
    void SwitchTest(int mode);

    // --- Counts and checks
    void CountObjects();
    void CheckEffects(); // the log names those that nothing ends
    void LockDebug();    // the log names what keeps the input locked now

    // --- The ground
    void ClickMarks(); // of the way, the view and the tiles that are taken
    void ClickServerMap();
    void MoveTest(int step); // 1 walks up the grid by itself, -1 down; 0 ends it
    void CheckTile();        // from now on a press on the ground tells its tile, or no more
    void TellTile(const Int3& tile);

    // --- Looks
    void Click_LightOnOff(); // off, then on, by turns
    void FogObjectSet();     // finds what the switches below show and hide on this map
    void OnClickPostProcess();
    void OnClickFogShader();
    void OnClickFogActive();
    void UpdateUI_Fog();
    void OnClickTuotorial();
    void PlayCameraAction(int action);        // on the nearest NPC, or the way back from the one before
    void SwitchEffect(const std::string& of); // one over the whole picture, by its name in PostProcessing
    void PlayFade(const std::string& look);   // Picture, White, or Place, which enters the place anew
    void ShakeCamera();
    void ChangeBlur();  // softer with each press, then none
    void StrikeField(); // a wave from the own character on, and the whole picture with it

    void CorutineStop_Instate(const RunningRoutine& routine) { Stop(routine); }

    Ref<::TestCodes> TestCodes;
    Ref<Debugging_Skill_Frame> skillFrame_Tester;
    Ref<SceneObject> Bebugging_Panel, Bebugging_Button, _obj_MemoryTest, _obj_Tools;
    Ref<Text> _Text_LightOnOffOverride, Fog_Text;
    Ref<Image> Button_TileCheck;
    List<Ref<Image>> Button_Test; // by the mode
    std::shared_ptr<Material> FogMaterial, FogTempMaterial;
    List<Ref<SceneObject>> Fogs, Tutorials; // what was found on the map
    bool bTileCheckState = false;
    bool bPostActive = true, bFogActive = true, bTutorial = true;
    bool bShader = false;      // the fog is the one for weak devices, which is thinner
    std::string strShaderName; // of the fog, once it was changed
    int Test_SetPlayerController_Test_Time = 1;
    RunningRoutine IE_TestChangeChar_Test;

    UIManager_Debuing() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    Routine IE_ChangeChar_Test();
    float blur = 0;
    int _i32_LightOnOffOverride = -1; // -1 as the map has it, 0 off, 1 on
};
