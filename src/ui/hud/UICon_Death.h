// What covers the game when the own character has died: who did it, what is lost, and the ways back.
#pragma once

#include "ui/framework/UICon.h"

#include <span>

struct RestoreItem;

class UICon_Death : public UICon {
public:
    void Set(uint32_t uKillUnique, const std::string& strKillMsg, int iLossExp, int iLossExpType,
             std::span<const RestoreItem> restoreItem);
};

// The same in a dungeon of the party.
class UIcon_Death_PartyDungeon : public UICon {
public:
    void Set(uint32_t uKillUnique);
};
