// The battery-save mode, the alarm of an attack, what hides the interface, and its fit to the screen's shape.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "engine/Routine.h"

class CanvasGroup;
class RectTransform;
class SaveModeCon;
class SceneObject;

class ScreenModes {
public:
    // --- Battery-save mode (ScreenModes_Save.cpp)
    void SetSaveMode(bool bOn);

    // --- The screen (ScreenModes.cpp)
    void SetAutoSaveMode();
    void CheckAutoSaveMode();
    void SetHitAlarm();
    void CheckSaveModeCancel_ByPK();
    void UIInvisibleInut(const Ref<SceneObject>& UI);
    void UIInvisibleRemove(const Ref<SceneObject>& UI);
    void StoreUIOpened(bool IsOpen);
    Routine UpdateFoldableRatioCo();
    void UpdateFoldableRatio();

    Ref<SaveModeCon> UI_SaveMode_SaveModeCon;
    bool savemodeInit = false;
    Ref<SceneObject> baseActionButtonParent, baseMainMenuParent, baseLeftIconParent;
    uint32_t uiAutoSaveMode = 0;
    bool bHitAlarm_Sound = false;
    float fLastPKHitTime = 0; // from when the next attack is announced
    Ref<RectTransform> _MainCanvasTr;
    float _fOldScreenWidth = 0, _fOldScreenHeight = 0;
    RunningRoutine _UpdateFoldableRatioCo;
    bool _bUpdataeFoldableFirst = true;
    List<Ref<CanvasGroup>> CanvasGroupList; // the first is the main interface
    List<Ref<SceneObject>> InvisibleList;

protected:
    void WatchScreen(); // fits the interface when the screen's size changes
};
