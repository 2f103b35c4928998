// Constants for movement, sound and interface. Only a few of them change while the game runs: the field of view (the
// camera sets it for each map), _iMessageType, and the first two views for developers.
#pragma once

#include "protocol/ViewDistance.h"

struct GameOption {
    int fieldOfViewX = ViewDistance::Usual, fieldOfViewY = ViewDistance::Usual;
    float TileSize = 1.5f; // world units

    // --- Distances and times
    float finDistance = 0.0001f, almostArrivedDistance = 0.2f;
    float finDistance_Pet = 0.01f;
    float finDistance_Pet_WithTarget = 4; // how far a pet may be from its target, as a multiple of finDistance_Pet
    float finDistance_Pet_WithTarget_Moving = 4; // added to that multiple while the pet isn't moving
    float finTime_PetAround = 1;
    float MyPc_InteractRange = 3, NPC_InteractRange = 3;

    // --- Speeds
    float fMoveSpeed = 2.6f, fHorseMoveSpeed = 5;
    // true: movement advances by the fixed time step instead of the frame's length
    bool b_MoveTest_FixedUpdateDelta = false;

    // --- Fights, animation, sound
    float fAnimationLatency = 0.15f; // seconds until the steps and the dust of a character that has stopped end
    // When in a swing the blow hits, and when it is heard: both are added to the timing of the attack table, where 1 is
    // a whole swing.
    float fAttackTimingValue = 0, fAttackTimingSoundValue = -0.1f;
    bool b_UseMiddlePos = true; // true: delayed projectiles start from the middle of the body
    float DisAppearTime_ReadyEff = 0.7f;
    bool bBGM = true, bSFX = true;
    float F_CoolTime_Of_DamagedSound = 3; // seconds between two hit sounds of one character

    // --- Interface
    float QuestAutoQuestAcceptDelayTime = 2;
    int _iMessageType = 0;      // how changed stats are shown: a value of ChangedStats::Way, which the player chooses
    float _iMessageTime = 0.2f; // seconds between two lines about changed stats

    // --- Views for developers
    bool OnAstarDebug = false, OnViewDebug = false;
    bool b_MoveTest_Log_On_Chat = false, b_MoveTest_On_Name = false;
    bool _b_BossArea_ClientTest = false;
};
