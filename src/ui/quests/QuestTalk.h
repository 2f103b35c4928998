// What people say when a quest is offered or done.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "ui/framework/Delegates.h"

namespace QuestTalk {
// Whoever leaves it by the back key has neither accepted nor taken anything: a press on the quest begins it anew.
void Begin(const List<int>& lines, Delegate_NpcTalkReceive then);

// --- What nobody has asked for, an offer or somebody's words, waits until the player is idle: it would close what he
// reads, or swallow the next press of who is pressing something.
bool IsPlayerPressing(); // or writing, or was pressing a second ago
// Whoever moves the mouse is about to press something, unless he only plays with it.
class Hand {
public:
    Hand();            // looks where it is
    bool IsReaching(); // it has moved since the last look

private:
    Vector2 mouse;
    float lookedAt, reachedFor = 0; // seconds
};
bool IsFightingBoss();
// He reads in a window, is being told or asked something about a quest, or the server is, he fights or has just won
// over a boss, or he is on his way to another place.
bool IsPlayerBusy();
// Opens it after a moment without any of these, one after the other; never when it is no longer meant.
void OnceIdle(std::function<bool()> isMeant, std::function<void()> open);
// The same for an offer, which is no longer meant when he has asked for it himself.
void OfferOnceFree(int quest, std::function<void()> offer);
} // namespace QuestTalk
