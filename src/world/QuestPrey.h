// Whom quests ask the player to fight. (NPC_Quest.cpp)
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class Clickable;
struct QuestData_Main;

constexpr Color ColourOfPrey{0, 1, 0, 1}; // green: of their names, and of their marks on the minimap

// Whether a running quest still asks for the death of this NPC, or for something that it carries; npc: its row in the
// NPC table.
bool IsWantedBy(const QuestData_Main& data, int npc);
// Whether it is a dummy that no quest asks for. It never falls, so it is only struck when there is nobody else.
bool IsOnlyForTraining(const Ref<Clickable>& object);
