// The party dungeons.
#pragma once

class TextData_PartyDungeon {
public:
    bool bPartyDungeonEndCheck = false; // one has ended; its reward is asked for after the next scene
};
