// The battery-saving mode, the alarm when another player attacks, hiding the interface, and fitting it to the screen.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Routine.h"

class BaseScreenUI;
class CanvasGroup;
class RectTransform;
class SaveModeCon;
class SceneObject;

class ScreenModes {
public:
    // --- Battery-saving mode (ScreenModes_Save.cpp). ScreenModes.cpp starts and ends it automatically
    void SetSaveMode(bool bOn);
    void SetAutoSaveMode(); // begins to count how long the player is away
    // Called each second, whatever his settings say. It knows how long he has touched nothing and wasn't attacked, and
    // begins what follows from that: so far only this mode, if he wants it.
    void CheckAutoSaveMode();
    void CheckSaveModeCancel_ByPK();         // called when another player has hit the player's character
    void SetHitAlarm();                      // the next alarm isn't delayed: its setting may have changed
    void savemodeInit(BaseScreenUI& screen); // lends parts of the main screen to the dark one

    // --- Hiding the interface (ScreenModes.cpp): it stays hidden until all objects that asked for it have been
    // removed. No key works meanwhile (ShortcutInput::IsScreenCovered), so none can bring it back.
    void UIInvisibleInut(const Ref<SceneObject>& UI);
    void UIInvisibleRemove(const Ref<SceneObject>& UI);
    void StoreUIOpened(bool hides); // hides the interface, or shows it
    // The older parts of the main screen are in other layers and must be hidden separately.
    static void HideOlderScreen(bool hide);

    // --- Fitting the interface to the screen (ScreenModes.cpp)
    void UpdateFoldableRatio();

    Ref<SaveModeCon> UI_SaveMode_SaveModeCon; // the dark screen of the battery-saving mode
    // A part of the main screen that stands on the dark screen meanwhile.
    struct LentPart {
        Ref<SceneObject> Part, Home;
        int Place; // among its siblings at home, which decides what is in front
    };
    List<LentPart> lentParts; // in the order in which they were lent
    // Game time of the last attack, or of the last change of the setting. The mode waits for as long after it as after
    // a touch.
    int awakeSince = 0;
    float fLastPKHitTime = 0;               // real time before which no further alarm is shown
    List<Ref<CanvasGroup>> CanvasGroupList; // the first one contains the whole interface
    List<Ref<SceneObject>> InvisibleList;   // the objects that have asked to hide the interface
    Ref<RectTransform> _MainCanvasTr;
    std::optional<Vector2> fittedTo; // the size of the screen to which the interface was fitted last

protected:
    void WatchScreen(); // fits the interface if the screen's size has changed
};
