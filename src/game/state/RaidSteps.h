// How far the player has come in the boss raids, as the server has last sent it. The steps of a raid are its floors.
#pragma once

#include "engine/Containers.h"

struct RaidStep {
    bool IsOpen = false;
    int OwnSeconds = 0;              // the player's quickest victory; 0: none yet
    int Record = 0;                  // the fastest time of all players, in seconds
    std::string Holder;              // the player who holds the record
    int GiftItem = 0, GiftCount = 0; // the gift for a first victory and for a new record
    int GrownTo = 0;                 // the boss is as strong as the monsters of this level; 0: its usual strength
};

struct RaidSteps {
    Dictionary<int, Dictionary<int, RaidStep>> Raids; // by raid, then by floor

    const RaidStep* Find(int raid, int floor) const {
        const auto* floors = Raids.Find(raid);
        return floors ? floors->Find(floor) : nullptr;
    }
    // The highest open floor; 0 if the server hasn't sent the floors.
    int Next(int raid) const {
        int next = 0;
        if (const auto* floors = Raids.Find(raid))
            for (const auto& [floor, step] : *floors)
                if (step.IsOpen) next = std::max(next, floor);
        return next;
    }
    int Won(int raid) const {
        int won = 0;
        if (const auto* floors = Raids.Find(raid))
            for (const auto& [floor, step] : *floors) won += step.OwnSeconds != 0;
        return won;
    }
    // Where the device remembers the difficulty that the player has chosen for a raid.
    static std::string DifficultyKey(int raid) { return "BossRaid" + std::to_string(raid); }
};
