// How far the player has come with a monster of the monster book.
#pragma once

struct MonsterProgress {
    int iCollectedCount = 0; // how many items he has handed in
    bool bReceive = false;   // he has taken the reward
    bool bNeedBadge = false; // its row in the book gets a red dot; see UICon_Book_NPC::MonsterBook_BadgeCheck
};
