// What comes of an attempt to enhance an item, by the result code of the server's answer, as all panels tell and show
// it. What it does to the item, UpgradeCon::Renew knows.
#pragma once

#include <cstdint>
#include <optional>

enum class ResultType : int32_t;
enum class State_Type : int32_t;

struct AttemptEnd {
    int Result = 0;
    const char* Text = nullptr;     // the key of what the player is told; null for nothing
    ResultType Played{};            // on a full screen. Error: nothing was tried, and the stone isn't used up
    std::optional<State_Type> Cell; // in the item's cell, if it is tried with others. Down1 stands for any lost steps
    bool IsLoss = false;            // the item is broken or damaged

    static AttemptEnd Of(int result);
};
