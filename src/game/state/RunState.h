// The running client itself: caches and mode flags.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Routine.h"

class EffectEndEvent;
enum class enum_UI_HIDE : int32_t;
enum class enum_UICon : int32_t;

struct RunState {
    // --- Caches
    Ref<EffectEndEvent> CharacterEnterEff;
    RunningRoutine _ZonPlayCo;

    // --- What the server has switched off
    Dictionary<enum_UICon, bool> dic_HideUI; // true: that window is hidden
    Dictionary<enum_UI_HIDE, bool> dic_HideFlag;
    bool isCook = false; // for the window that makes things: it means the kitchen

    // --- Mode flags of the running game
    bool bGameLoop = true;  // the 0.5 s game loop runs
    bool bInit = false;     // the first map start is done
    bool bReConnect = true; // no sign-in is awaited: it was answered, or nobody waits for it any more
    bool bPaused = false;
    bool _bUIOpened = false;      // a window is open
    bool _bCamera_Action = false; // the camera has left the player for somebody who talks or shows something
    int _iCameraActionIndex = 0;  // how it goes there
    float m_LogoutLimit = 0;      // seconds for which a fight keeps the player from leaving the game
    float PKrefreshTime = 0;      // game time until which a fight with other players keeps the player from much
    bool bInvisibleMode = false;
    bool SaveModeCheck = false; // the dark screen saves the battery
    Array<bool, 4> bOperator;   // by OperatorMode
    List<uint32_t> uSettings;   // the eight settings words
    bool bChoice = true;        // the player has agreed to get news
    Int3 vecSavePos;            // where he last steered by hand: the hunt stays near it
    int ZonePlayTime = 0;       // game loops that run; more than one is a fault
    bool isOlderScreen = false; // the player has chosen the older look of the main screen
    bool review = false;        // he has rated the game
};
