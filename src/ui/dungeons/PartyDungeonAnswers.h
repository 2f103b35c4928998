// Passes what the server tells of the dungeon of a party on to whatever shows it: the room in the window of dungeons
// where its leader gathers the members, the check of the older screen, the panel in the dungeon and the window of
// death.
#pragma once

#include "protocol/Forward.h"

#include <cstdint>

namespace PartyDungeonAnswers {
void ShowCheck(const SP_PARTYDUNGEON& party); // on the older screen: which members can come, and who is ready
// The members are asked whether they come. If the leader has closed the window in which he would hear that, nobody
// waits.
void Gather(const SP_PARTY_DUNGEON_SETTING& party);
void ShowReply(uint32_t member, int reply); // reply: a ReadyAnswer
void EndGathering();                        // the dungeon has begun, or nobody goes there
void ShowTimeLimit();
void ShowVictory();
void LetWait(); // until the player can come back to life, as the server has told last
} // namespace PartyDungeonAnswers
