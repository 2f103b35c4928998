// The older way through a talk with an NPC. The player chooses nothing: the story comes first, then a side quest that
// can be handed in, then one that the NPC offers, and then what he does by profession. A press on an NPC takes the
// newer way, NpcTalk, as this one ends no quest of the story.
#pragma once

#include "engine/Standard.h"

namespace OlderTalks {
void NpcTalkProcess(int npcID,
                    uint32_t npcFUnique); // npcID: the NPC's row in the table; npcFUnique: his id in the field

// --- A side quest: he tells up to three talks, one after the other, and then the quest is handed in or offered.
// order: how many of them the player has heard
void SubQuestRewardNpcTalk_ConfirmRecive(int order, int quest, uint32_t npcFUnique);
void SubQuestOfferNpcTalk_ConfirmRecive(int order, int quest);
} // namespace OlderTalks
