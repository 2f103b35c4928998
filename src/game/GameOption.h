// The tuning of movement, sound and interface. It stays as it is made, except for the field of view, which the camera
// sets for each map, the way of messages, the first two views for developers, and the two switches at the end.
#pragma once

struct GameOption {
    int fieldOfViewX = 16, fieldOfViewY = 16; // tiles
    float TileSize = 1.5f;                    // world units

    // --- Distances and times
    float finDistance = 0.0001f, almostArrivedDistance = 0.2f;
    float finDistance_Pet = 0.01f;
    float finDistance_Pet_WithTarget = 4;        // how many times finDistance_Pet its target may be away
    float finDistance_Pet_WithTarget_Moving = 4; // added to it unless the pet is on its way
    float finTime_PetAround = 1;
    float MyPc_InteractRange = 3, NPC_InteractRange = 3;

    // --- Speeds
    float fMoveSpeed = 2.6f, fHorseMoveSpeed = 5;
    bool b_MoveTest_FixedUpdateDelta = false; // moves by the fixed step instead of the frame's length

    // --- Fights, animation, sound
    float fAnimationLatency = 0.15f; // seconds until who stops is heard and raises dust no more
    // How much later in a swing it hits, and is heard: parts of the swing.
    float fAttackTimingValue = 0, fAttackTimingSoundValue = -0.1f;
    bool b_UseMiddlePos = true; // delayed projectiles
    float DisAppearTime_ReadyEff = 0.7f;
    bool bBGM = true, bSFX = true;
    float F_CoolTime_Of_DamagedSound = 3; // between hit sounds of one character

    // --- Interface
    float QuestAutoQuestAcceptDelayTime = 2;
    int _iMessageType = 0;      // how the player reads what has changed: ChangedStats::Way, a choice of the settings
    float _iMessageTime = 0.2f; // seconds between two such lines

    // --- Views for developers
    bool OnAstarDebug = false, OnViewDebug = false;
    bool b_MoveTest_Log_On_Chat = false, b_MoveTest_On_Name = false;
    bool _b_BossArea_ClientTest = false;

    // --- Switches of automatic quests: the next cost question accepts itself; paying it ends them
    bool QuestAutoWarpType = false, QuestAutoUIType = false;
};
