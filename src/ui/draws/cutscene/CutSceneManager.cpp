/*
 * Plays a chain of cut scenes chosen by the best drawn grade, then shows the board of boxes, which
 * calls back when a single box needs a scene. AddEvent connects the two and starts the first run.
 * Whether a run plays to its end or is skipped, it finishes in InvokeCutSceneCompleted, which
 * brings the board back. listCutSceneObjects holds the scenes of the current run, and
 * bHasInvokedCallback tells whether that run is over.
 */
#include "ui/draws/cutscene/CutSceneManager.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "engine/world/AnimationTable.h"
#include "engine/world/Animator.h"
#include "game/Localization.h"

COMPONENT(GachaHint, Component, FIELDS(arrHintType), ACTIONS())
COMPONENT(GachaOpeningScene, Component, FIELDS(listGachaHints), ACTIONS())
COMPONENT(CutSceneManager, Component,
          FIELDS(bIsGradeSorting, fSkipExistButtonTime, objContainer, objBG, objBGSkip, btnSkip, btnConfirmNextScene,
                 txtConfirmNextScene, gachaOpeningScene, gachaResult),
          ACTIONS(AddEvent, ConfirmNextScene, CallSkipButton, SkipCutScene))

void GachaHint::Set(int grade) {
    Object().SetActive(true);
    for (int i = 0; i < arrHintType.Count(); ++i) ShowPart(arrHintType[i], i == GachaResult::LookOf(grade));
}
// Hint i takes grade i; with 10 hints and 7 grades, hints 7 to 9 are hidden instead of keeping a
// look from an earlier draw.
void GachaOpeningScene::SetHintList(const List<int>& grades) {
    for (int i = 0; i < listGachaHints.Count(); ++i)
        if (grades.Has(i))
            listGachaHints[i]->Set(grades[i]);
        else
            ShowPart(listGachaHints[i], false);
}

// --- Playing the cut scenes

void CutSceneManager::AddEvent() {
    SetCutSceneManager();
    StartCutScene(nullptr);
}
// The board has no cut scenes and no background of its own, so it asks for them.
void CutSceneManager::SetCutSceneManager() {
    gachaResult->playGradeCutScene = [this](int grade) { PlayGradeCutScene(grade); };
    // Closing switches the skip toggle off, so the next start plays its scenes. Starting anew from
    // the board doesn't pass through here and keeps the player's choice.
    gachaResult->closeBG = [this] {
        if (gachaResult->togSkipAllCutScene) gachaResult->togSkipAllCutScene->Set(false);
        ShowPart(objBG, false);
    };
}

List<std::string> CutSceneManager::ScenesOf(enumCutSceneType type, int grade) const {
    struct Scenes {
        List<std::string> BeforeBoard, OfBox;
    };
    // LookOf is the index, so the rows must keep its order: usual grades, then 3, 4 and 5. The
    // empty second list of the first row makes PlayGradeCutScene return early for usual grades.
    const Scenes ofLooks[]{{arrStrNoramlTargetCutSceneObjectName, {}},
                           {arrStrATargetCutSceneObjectName, {StrAResultCutSceneObjectName}},
                           {arrStrSTargetCutSceneObjectName, {StrSResultCutSceneObjectName}},
                           {arrStrRTargetCutSceneObjectName, {StrRResultCutSceneObjectName}}};
    const Scenes& scenes = ofLooks[GachaResult::LookOf(grade)];
    return type == enumCutSceneType::Gacha ? scenes.BeforeBoard : scenes.OfBox;
}
void CutSceneManager::StartCutScene(std::function<void()> callback) {
    ShowPart(objBG, true);
    gachaResult->reOpen = [this, callback] { StartCutScene(callback); };
    if (gachaOpeningScene) gachaOpeningScene->SetHintList(listGachaGrade);
    if (bIsGradeSorting) listGachaGrade.Sort([](int a, int b) { return a > b; });
    // Must run before ScenesOf, because it works out i32MaxGrade. The example grades have 5 as
    // their best, which is look 3, so Gate, Light and Boxes play.
    gachaResult->SetGachaResult(listGachaGrade, arrFGachaSpeed);
    onCutSceneCompleted = {};
    Collect(ScenesOf(enumCutSceneType::Gacha, gachaResult->i32MaxGrade));
    if (callback) onCutSceneCompleted.Add(callback);
    onCutSceneCompleted.Add([] { Log::Info("All Cutscene End"); });
    PlayCutScenes();
    const auto& skipsAll = gachaResult->togSkipAllCutScene;
    if (skipsAll && skipsAll->IsOn()) SkipCutScene();
}

void CutSceneManager::PlayGradeCutScene(int grade) {
    const List<std::string> scenes = ScenesOf(enumCutSceneType::Gacha_Result, grade);
    if (scenes.Empty()) return;
    Collect(scenes);
    ShowPart(gachaResult, false);
    PlayCutScenes();
}

// A name without an object is logged and left out. If nothing is found, PlayCutScnene has no scene
// to wait for and goes straight to the board.
void CutSceneManager::Collect(const List<std::string>& names) {
    listCutSceneObjects.Clear();
    for (const std::string& name : names)
        if (const Ref<SceneObject> scene = objContainer->FindChild(name))
            listCutSceneObjects.Add(scene);
        else
            Log::Error("There is no cut scene {}", name);
}

void CutSceneManager::PlayCutScenes() {
    CancelDelayed("HideSkipButton"); // the timer may still run from the cut scene before
    ShowPart(btnSkip, true);
    bHasInvokedCallback = bIsConfirm = false;
    Stop(coPlayCutScene);
    Start(coPlayCutScene, PlayCutScnene());
}

Routine CutSceneManager::PlayCutScnene() {
    for (int i = 0; i < listCutSceneObjects.Count(); ++i) {
        ShowPart(listCutSceneObjects[i], true);
        if (i > 0) ShowPart(listCutSceneObjects[i - 1], false);
        ShowPart(gachaResult, false);
        const Ref<Animator> animator = listCutSceneObjects[i]->GetComponentInChildren<Animator>();
        // A looping clip has no end to wait for, so it lasts until ConfirmNextScene sets
        // bIsConfirm. Other clips last their own length, and without an animator the wait is 0.
        const bool loops = animator && animator->Current() && animator->Current().Clip->Loops;
        ShowPart(btnSkip, !loops);
        if (loops) {
            if (!arrStrConfirmNextScnene.Empty())
                WriteText(txtConfirmNextScene, Localization::Say(arrStrConfirmNextScnene[0]));
            ShowPart(btnConfirmNextScene, true);
            co_await Until([this] { return bIsConfirm; });
        } else
            co_await Seconds(animator ? animator->Current().Length() : 0);
        ShowPart(btnConfirmNextScene, false);
        // Cleared after each scene, so one press leads past one looping scene, and a press during
        // a clip that doesn't loop isn't carried over.
        bIsConfirm = false;
    }
    if (!listCutSceneObjects.Empty()) ShowPart(listCutSceneObjects.Last(), false);
    InvokeCutSceneCompleted();
}

// Reached from the end of PlayCutScnene and from SkipCutScene; the flag lets the handlers run once
// for each PlayCutScenes.
void CutSceneManager::InvokeCutSceneCompleted() {
    if (bHasInvokedCallback) return;
    bHasInvokedCallback = true;
    ShowPart(btnSkip, false);
    onCutSceneCompleted.Fire();
    ShowPart(gachaResult, true);
}

// --- Skipping

bool CutSceneManager::bIsButtonTimerActive() const {
    return IsDelayed("HideSkipButton");
}
void CutSceneManager::CallSkipButton() {
    // The timer is checked too, because PlayCutScnene can hide the button for a looping scene
    // while the timer still runs.
    if (IsShown(btnSkip) || bIsButtonTimerActive() || bHasInvokedCallback) return;
    ShowPart(btnSkip, true);
    After("HideSkipButton", fSkipExistButtonTime, [this] { ShowPart(btnSkip, false); });
}
void CutSceneManager::SkipCutScene() {
    // The routine has to stop first, or it would go on to the next scene and hide the board again.
    Stop(coPlayCutScene);
    if (objBGSkip) {
        Stop(curtain);
        Start(curtain, PlayCurtain());
    }
    ShowPart(btnConfirmNextScene, false);
    for (const Ref<SceneObject>& scene : listCutSceneObjects) ShowPart(scene, false);
    InvokeCutSceneCompleted();
}
Routine CutSceneManager::PlayCurtain() {
    // Switching it off and on starts its animation anew, even if it still shows from an earlier
    // skip.
    objBGSkip->SetActive(false);
    objBGSkip->SetActive(true);
    const Ref<Animator> animator = objBGSkip->GetComponent<Animator>();
    co_await Seconds(animator ? animator->Current().Length() : 0);
    ShowPart(objBGSkip, false);
}
