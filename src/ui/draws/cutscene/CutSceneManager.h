// Stages a draw: cut scenes that its best grade chooses, and then the board with the boxes. One that loops waits for
// the player; all of them can be skipped.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Handlers.h"

class Button;
class GachaResult;
class Text;

// Hints at what a box holds while it is still closed.
class GachaHint : public Component {
public:
    void Set(int grade);

    List<Ref<SceneObject>> arrHintType; // the usual look, then those of the special grades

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
    void AddEvent(); // begins with the grades of the layout
    void SetCutSceneManager();
    void StartCutScene(std::function<void()> callback); // called when the board is there
    void ConfirmNextScene() { bIsConfirm = true; }
    void CallSkipButton(); // shows it for a while
    void SkipCutScene();

    List<int> listGachaGrade{1, 3, 0, 4, 2, 5, 0, 1, 0, 2};
    bool bIsGradeSorting = false;
    List<float> arrFGachaSpeed{0.3f, 0.3f, 0.3f, 0.3f};
    float fSkipExistButtonTime = 3;
    // Names of cut scenes below objContainer, for usual grades and for A, S and R: before the board, by the best grade
    // on it (Target), and when a single box is opened (Result).
    List<std::string> arrStrNoramlTargetCutSceneObjectName{"CutScene_Gate", "CutScene_Boxes"},
        arrStrATargetCutSceneObjectName = arrStrNoramlTargetCutSceneObjectName,
        arrStrSTargetCutSceneObjectName{"CutScene_Gate", "CutScene_Light", "CutScene_Boxes"},
        arrStrRTargetCutSceneObjectName = arrStrSTargetCutSceneObjectName;
    std::string StrAResultCutSceneObjectName = "CutScene_Good", StrSResultCutSceneObjectName = "CutScene_Great",
                StrRResultCutSceneObjectName = "CutScene_Best";
    List<std::string> arrStrConfirmNextScnene{"상자 열기"}; // what the button says that leads on
    Handlers<> onCutSceneCompleted;

    Ref<SceneObject> objContainer, objBG, objBGSkip;
    Ref<Button> btnSkip, btnConfirmNextScene;
    Ref<Text> txtConfirmNextScene;
    Ref<GachaOpeningScene> gachaOpeningScene;
    Ref<GachaResult> gachaResult;
    List<Ref<SceneObject>> listCutSceneObjects; // those that play

    CutSceneManager() : Component(Steps::None) {}

private:
    const List<std::string>& ScenesBefore(int bestGrade) const; // the board
    void Collect(const List<std::string>& names);
    void PlayCutScenes();
    void PlayGradeCutScene(int grade);
    Routine PlayCutScnene();
    Routine PlayCurtain();
    void InvokeCutSceneCompleted();

    bool bIsConfirm = false, bHasInvokedCallback = false, bIsButtonTimerActive = false;
    RunningRoutine coPlayCutScene, curtain;
};
