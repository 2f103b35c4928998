// Presents a draw with cut scenes that depend on its best grade, and then with a board of boxes. A cut scene that loops
// waits for the player; all cut scenes can be skipped.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"

class Button;
class GachaResult;
class Text;

// Hints at the content of a box that is still closed.
class GachaHint : public Component {
public:
    void Set(int grade);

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
    void AddEvent(); // starts with the grades in listGachaGrade, which the layout sets
    void SetCutSceneManager();
    void StartCutScene(std::function<void()> callback); // callback: called when the board appears
    void ConfirmNextScene() { bIsConfirm = true; }
    void CallSkipButton(); // shows the skip button for a few seconds
    void SkipCutScene();

    List<int> listGachaGrade{1, 3, 0, 4, 2, 5, 0, 1, 0, 2};
    bool bIsGradeSorting = false;
    List<float> arrFGachaSpeed{0.3f, 0.3f, 0.3f, 0.3f};
    float fSkipExistButtonTime = 3;
    // Names of the cut scenes below objContainer. Those with "Target" come before the board and depend on the best
    // grade on it; those with "Result" come when a single box is opened. A, S and R are the special grades.
    List<std::string> arrStrNoramlTargetCutSceneObjectName{"CutScene_Gate", "CutScene_Boxes"},
        arrStrATargetCutSceneObjectName = arrStrNoramlTargetCutSceneObjectName,
        arrStrSTargetCutSceneObjectName{"CutScene_Gate", "CutScene_Light", "CutScene_Boxes"},
        arrStrRTargetCutSceneObjectName = arrStrSTargetCutSceneObjectName;
    std::string StrAResultCutSceneObjectName = "CutScene_Good", StrSResultCutSceneObjectName = "CutScene_Great",
                StrRResultCutSceneObjectName = "CutScene_Best";
    List<std::string> arrStrConfirmNextScnene{"상자 열기"}; // the label of the button that leads to the next cut scene
    Handlers<> onCutSceneCompleted;

    Ref<SceneObject> objContainer, objBG, objBGSkip;
    Ref<Button> btnSkip, btnConfirmNextScene;
    Ref<Text> txtConfirmNextScene;
    Ref<GachaOpeningScene> gachaOpeningScene;
    Ref<GachaResult> gachaResult;
    List<Ref<SceneObject>> listCutSceneObjects; // the cut scenes that are playing

    CutSceneManager() : Component(Steps::None) {}

private:
    const List<std::string>& ScenesBefore(int bestGrade) const; // the cut scenes before the board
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
