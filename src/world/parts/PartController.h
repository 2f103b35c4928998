// How a part of a player moves: the clips that it plays in place of those of its animator.
#pragma once

#include "engine/Containers.h"
#include "engine/ContentPack.h"

struct PartController {
    static constexpr std::string_view PackType = "controller";
    static std::shared_ptr<PartController> FromPack(const PackEntry& entry); // (PCPartSocket.cpp)

    std::string Name;
    Dictionary<std::string, std::string> Clips; // by the state that each belongs to
};
