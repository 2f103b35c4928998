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
    Dictionary<enum_UICon, bool> dic_HideUI; // true: the window is hidden
    Dictionary<enum_UI_HIDE, bool> dic_HideFlag;
    bool isCook = false; // the window that makes things only offers cooking

    // --- Mode flags of the running game
    bool bGameLoop = true; // the game loop runs, every half second
    bool bInit = false;    // the character has already entered a map
    // False while the client connects again, until the server has answered the sign-in on the new connection.
    bool bReConnect = true;
    bool bPaused = false;
    bool _bUIOpened = false;      // a window is open
    bool _bCamera_Action = false; // the camera has left the player and shows somebody who talks or something special
    int _iCameraActionIndex = 0;  // which movement the camera makes there
    float m_LogoutLimit = 0;      // seconds for which a fight keeps the player from leaving the game
    float PKrefreshTime = 0;      // game time until which a fight with players forbids many actions
    bool bInvisibleMode = false;
    bool SaveModeCheck = false; // battery saving is on: the screen is dark
    Array<bool, 4> bOperator;   // by OperatorMode
    List<uint32_t> uSettings;   // the eight settings words
    bool bChoice = true;        // the player has agreed to receive news
    Int3 vecSavePos;            // where the player last steered the character; auto-hunting stays near it
    int ZonePlayTime = 0;       // how many game loops run; more than one is a fault
    bool isOlderScreen = false; // the player has chosen the older main screen
    bool review = false;        // the player has rated the game
};
