// The running client itself: what state it is in, and what is switched on or off.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Routine.h"
#include "game/state/OperatorModes.h"

class EffectEndEvent;
enum class enum_UI_HIDE : int32_t;
enum class enum_UICon : int32_t;

struct RunState {
    Ref<EffectEndEvent> CharacterEnterEff; // shown in the choice of characters on the one who enters the game
    RunningRoutine _ZonPlayCo;             // GameMain::ZonePlay
    bool bGameLoop = true;                 // false ends it
    int ZonePlayTime = 0;                  // how often it has begun, less how often it has ended by itself

    // --- What the server has switched off
    Dictionary<enum_UICon, bool> dic_HideUI;     // true: the window is hidden
    Dictionary<enum_UI_HIDE, bool> dic_HideFlag; // the same for parts that have no window of their own
    // Making equipment and cooking are two halves of UICon_Make and share its entry, so the server can't hide both.
    // While the entry is hidden, one half stays open: cooking if this is true, else equipment.
    bool isCook = false;

    // --- Mode flags of the running game
    bool bInit = false; // the character has already entered a map
    // Whether the server has answered the sign-in on the present connection. False while the client connects again. The
    // field means the contrary of its name, and has nothing to do with CNetworkManager::bReConnect.
    bool IsSignedIn() const { return bReConnect; }
    void SetSignedIn(bool isSignedIn) { bReConnect = isSignedIn; }
    bool bReConnect = true;
    bool bPaused = false;
    bool _bUIOpened = false;      // a full window is open
    bool _bCamera_Action = false; // the camera has left the player and shows somebody who talks or something special
    int _iCameraActionIndex = 0;  // which movement the camera makes there
    float m_LogoutLimit = 0;      // seconds for which a fight keeps the player from leaving a dungeon
    float PKrefreshTime = 0;      // game time until which a fight with players forbids many actions
    bool bInvisibleMode = false;  // an operator looks on without being seen
    bool SaveModeCheck = false;   // battery saving is on: the screen is dark
    Array<bool, OperatorMode::Count> bOperator;
    List<uint32_t> uSettings;   // the eight settings words
    bool bChoice = true;        // false: he has refused news at the sign-in; SetSetting then switches Alarm_Push off
    Int3 vecSavePos;            // where the player last steered the character; auto-hunting stays near it
    bool isOlderScreen = false; // the player has chosen the older main screen
};
