// Shows developers the afterimages that no skill leaves, and moves the camera in ways that the game doesn't use.
#include "tools/debug/DeveloperTests.h"

#include "game/GameMain.h"
#include "map/Afterimages.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/GOPoolManager.h"

template <typename Image>
static Ref<Image> NewAfterimage(const char* name) {
    return Game()
        .ModelAfterimagePoolManager->OutPool(name, OwnCharacter()->Object().Position(), {})
        ->GetComponent<Image>();
}
// Of the player's character, copied as it is now.
static void LeaveModel() {
    if (!OwnCharacter()) return;
    NewAfterimage<ModelAfterimage>("ModelAfterimage")->SetToolAfterimage(OwnCharacter()->_ModelSocket);
}
static void LeavePicture() {
    if (!OwnCharacter()) return;
    constexpr float Seconds = 2;
    NewAfterimage<AfterImage>("AfterImage")
        ->StartAfterImage("Icon_Sword_1", OwnCharacter()->centerPos->Position(), Seconds);
}

static void ShakeEvenly() {
    constexpr float Seconds = 1, Strength = 0.3f;
    UIManager& windows = *UIManager::instance;
    if (!windows._CameraShakeCo.IsRunning())
        windows.Start(windows._CameraShakeCo, windows.CameraShakeCo(Seconds, Strength));
}

static const DeveloperTests
    fieldTests("FieldTests", {{"모델 잔상", LeaveModel}, {"그림 잔상", LeavePicture}, {"고른 흔들림", ShakeEvenly}});
