// What people say when a quest is offered or done.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/Delegates.h"

namespace QuestTalk {
// Whoever leaves it by the back key has neither accepted nor taken anything: a press on the quest begins it anew.
void Begin(const List<int>& lines, Delegate_NpcTalkReceive then);

// The player reads in a window, is being told or asked something about a quest, or the server is, he fights or
// has just won over a boss, or he is on his way to another place.
bool IsPlayerBusy();
// The next one comes up by itself, but not before he is free: it would close what he reads, or swallow the next key of
// who is pressing some. Not at all when he has asked for it meanwhile.
void OfferOnceFree(int quest, std::function<void()> offer);
} // namespace QuestTalk
