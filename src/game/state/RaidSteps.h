// How far the player has come in the raids on bosses, as the server has told it last.
#pragma once

#include "engine/Containers.h"

struct RaidStep {
    bool IsOpen = false;
    int OwnSeconds = 0;              // of the quickest fight that was won; 0 none yet
    int Record = 0;                  // the seconds to beat
    std::string Holder;              // of the record
    int GiftItem = 0, GiftCount = 0; // for who wins it for the first time, and who beats the record
    int GrownTo = 0;                 // the level for which its boss is as strong as that ground's; 0 the usual
};

struct RaidSteps {
    Dictionary<int, Dictionary<int, RaidStep>> Raids; // by raid and floor

    const RaidStep* Find(int raid, int floor) const {
        const auto* floors = Raids.Find(raid);
        return floors ? floors->Find(floor) : nullptr;
    }
    // The highest one that is open, which is the next to win, or the last; 0 not told.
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
};
