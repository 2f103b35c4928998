// Constants for movement, sound and interface. While the game runs, only these change: the field of view (the camera
// sets it for each map), _iMessageType, and the views for developers, with b_MoveTest_FixedUpdateDelta.
#pragma once

#include "protocol/ViewDistance.h"

struct GameOption {
    // How many tiles away others are known, along both sides of the map; a diagonal step counts as two.
    int fieldOfViewX = ViewDistance::Usual, fieldOfViewY = ViewDistance::Usual;
    float TileSize = 1.5f; // a tile's edge, in world units

    // --- Distances in world units, and times in seconds
    float finDistance = 0.0001f;          // a walker this near to the next tile stands on it
    float almostArrivedDistance = 0.2f;   // at this distance from it, what waits for the arrival can already begin
    float finDistance_Pet = 0.01f;        // as finDistance, for pets
    float finDistance_Pet_WithTarget = 4; // how far a pet may be from its target, as a multiple of finDistance_Pet
    float finDistance_Pet_WithTarget_Moving = 4; // added to that multiple while the pet isn't moving
    float finTime_PetAround = 1;                 // how long a player stands until his pet strolls around him
    // How near the player must be to something for its button to appear: as far as he reaches, and as far as it does.
    float MyPc_InteractRange = 3, NPC_InteractRange = 3;

    // --- Speeds
    // Of a player on foot and on a mount, in tiles a second. Character::LiveSpeedOfPlayers and the percentage that the
    // server tells multiply them, see PC::GetMovementSpeed().
    float fMoveSpeed = 2.6f, fHorseMoveSpeed = 5;
    // true: movement advances by the fixed time step instead of the frame's length
    bool b_MoveTest_FixedUpdateDelta = false;

    // --- Fights, animation, sound
    float fAnimationLatency = 0.15f; // seconds until the steps and the dust of a character that has stopped end
    // When in a swing the blow hits, and when it is heard: both are added to the timing of the attack table, where 1 is
    // a whole swing.
    float fAttackTimingValue = 0, fAttackTimingSoundValue = -0.1f;
    // Whether shots of players start from the middle of the body rather than from PC::getAttackPos. That is the same
    // place, so it changes nothing.
    bool b_UseMiddlePos = true;
    float DisAppearTime_ReadyEff = 0.7f;  // seconds from the start of another character's leaving until it is gone
    bool bBGM = true, bSFX = true;        // whether there are music and sounds; tests switch them off
    float F_CoolTime_Of_DamagedSound = 3; // seconds between two hit sounds of one character

    // --- Interface
    float QuestAutoQuestAcceptDelayTime = 2; // seconds until auto-questing accepts a quest by itself
    int _iMessageType = 1;      // how changed stats are shown: a value of ChangedStats::Way, which the player chooses
    float _iMessageTime = 0.2f; // seconds between two lines about changed stats

    // --- Views for developers
    bool OnAstarDebug = false;           // draws occupied tiles and found ways on the ground
    bool OnViewDebug = false;            // shows pages and buttons for developers
    bool b_MoveTest_Log_On_Chat = false; // tells of each step in the chat
    bool b_MoveTest_On_Name = false;     // shows a character's state beside its name
    bool _b_BossArea_ClientTest = false; // the windows of boss areas work without the server
    // Switched by the developers' panel (UIManager_Debuing). It changes nothing yet.
    bool bSkillEffectNewOptimization = true;
};
