// A staging of a draw that stands for itself: the game doesn't show it, developers do (`developer CutSceneManager`).
// What players draw is shown by UICon_Gacha.
//
// Cut scenes that depend on the best grade come first, and then a board of boxes. A cut scene that loops waits for the
// player; all cut scenes can be skipped.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "ui/draws/cutscene/GachaResult.h"

class Button;
class Text;

// When cut scenes play: before the board appears, or when a single box is opened.
enum class enumCutSceneType : int32_t { Gacha = 0, Gacha_Result = 1 };

// Hints at the content of a box that is still closed.
class GachaHint : public Component {
public:
    void Set(int grade); // grade: as in GachaResult

    List<Ref<SceneObject>> arrHintType; // the look for usual grades, then one for each special grade

    GachaHint() : Component(Steps::None) {}
};
class GachaOpeningScene : public Component {
public:
    void SetHintList(const List<int>& grades);

    List<Ref<GachaHint>> listGachaHints;

    GachaOpeningScene() : Component(Steps::None) {}
};

class CutSceneManager : public Component {
public:
    void AddEvent();           // the button that starts it all
    void SetCutSceneManager(); // connects the board with the cut scenes, before the first StartCutScene
    // Presents the grades in listGachaGrade. callback: called whenever the board is about to appear, which happens
    // again after the cut scene of a single box; may be empty.
    void StartCutScene(std::function<void()> callback);
    void ConfirmNextScene() { bIsConfirm = true; }
    void CallSkipButton(); // shows the skip button for a few seconds
    void SkipCutScene();

    List<int> listGachaGrade{1, 3, 0, 4, 2, 5, 0, 1, 0, 2}; // the drawn grades; these are examples
    bool bIsGradeSorting = false;                           // the best grades come first
    GachaPauses arrFGachaSpeed;
    float fSkipExistButtonTime = 3; // how many seconds the skip button stays
    // Names of the cut scenes below objContainer. Those with "Target" come before the board and depend on the best
    // grade on it; those with "Result" come when a single box is opened. A, S and R are the special grades. ScenesOf
    // chooses among them.
    List<std::string> arrStrNoramlTargetCutSceneObjectName{"CutScene_Gate", "CutScene_Boxes"},
        arrStrATargetCutSceneObjectName = arrStrNoramlTargetCutSceneObjectName,
        arrStrSTargetCutSceneObjectName{"CutScene_Gate", "CutScene_Light", "CutScene_Boxes"},
        arrStrRTargetCutSceneObjectName = arrStrSTargetCutSceneObjectName;
    std::string StrAResultCutSceneObjectName = "CutScene_Good", StrSResultCutSceneObjectName = "CutScene_Great",
                StrRResultCutSceneObjectName = "CutScene_Best";
    List<std::string> arrStrConfirmNextScnene{"상자 열기"}; // the label of the button that leads to the next cut scene
    Handlers<> onCutSceneCompleted;                         // StartCutScene empties it, and adds its callback

    Ref<SceneObject> objContainer, objBG, objBGSkip;
    Ref<Button> btnSkip, btnConfirmNextScene;
    Ref<Text> txtConfirmNextScene;
    Ref<GachaOpeningScene> gachaOpeningScene;
    Ref<GachaResult> gachaResult;
    List<Ref<SceneObject>> listCutSceneObjects; // the cut scenes that are playing

    CutSceneManager() : Component(Steps::None) {}

private:
    // The names of the cut scenes for this grade; none for a single box of a usual grade.
    List<std::string> ScenesOf(enumCutSceneType type, int grade) const;
    void Collect(const List<std::string>& names);
    void PlayCutScenes();
    void PlayGradeCutScene(int grade);
    Routine PlayCutScnene();
    Routine PlayCurtain();
    void InvokeCutSceneCompleted();

    bool bIsButtonTimerActive() const; // the button for skipping is shown for some seconds

    bool bIsConfirm = false;          // the player wants to see the next cut scene
    bool bHasInvokedCallback = false; // the cut scenes are over
    RunningRoutine coPlayCutScene, curtain;
};
