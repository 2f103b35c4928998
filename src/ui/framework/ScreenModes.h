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
    // --- Battery-save mode (ScreenModes_Save.cpp). It also comes and goes by itself (ScreenModes.cpp)
    void SetSaveMode(bool bOn);
    void SetAutoSaveMode();          // reads from the settings after how long it comes, and begins to wait
    void CheckAutoSaveMode();        // each second: nobody has touched the device for so long, or is attacked
    void CheckSaveModeCancel_ByPK(); // another player has hit the own character
    void SetHitAlarm();              // reads from the settings whether that is announced

    // --- The interface out of view (ScreenModes.cpp), as long as one of the objects that asked for it hasn't given up
    void UIInvisibleInut(const Ref<SceneObject>& UI);
    void UIInvisibleRemove(const Ref<SceneObject>& UI);
    void StoreUIOpened(bool IsOpen); // with true moves it away, else back

    // --- Its fit to the screen (ScreenModes.cpp)
    void UpdateFoldableRatio();
    Routine UpdateFoldableRatioCo(); // the same; until the next frame a further change waits

    Ref<SaveModeCon> UI_SaveMode_SaveModeCon; // the dark screen
    // Where the parts of the main screen belong that stand on the dark one meanwhile; known once the mode has been on.
    bool savemodeInit = false;
    Ref<SceneObject> baseActionButtonParent, baseMainMenuParent, baseLeftIconParent;
    int baseMainMenuPlace = 0;              // of the bag among its neighbours, which decide what a press reaches
    uint32_t uiAutoSaveMode = 0;            // Settings::Convenience_AutoSavingMode; 0: it doesn't come by itself
    bool bHitAlarm_Sound = false;           // such attacks are announced; their voice has a setting of its own
    float fLastPKHitTime = 0;               // from when the next attack is announced
    List<Ref<CanvasGroup>> CanvasGroupList; // the first is the main interface
    List<Ref<SceneObject>> InvisibleList;   // who has asked to hide it
    Ref<RectTransform> _MainCanvasTr;
    float _fOldScreenWidth = 0, _fOldScreenHeight = 0; // that the interface was fitted to
    RunningRoutine _UpdateFoldableRatioCo;
    bool _bUpdataeFoldableFirst = true;

protected:
    void WatchScreen(); // fits the interface when the screen's size changes
};
