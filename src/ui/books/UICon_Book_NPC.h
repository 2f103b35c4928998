// The book of monsters.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class UICon_Book_NPC : public UICon {
public:
    bool MonsterBook_BadgeCheck(bool bCheck); // something can be handed in or taken
    void CollectResult(int result, int monsterDogamIdx, int currentCollectCnt, int receive);
    void ReceiveResult(int result, int type, int monsterDogamIdx, int currentCollectCnt, int receive);
};

// The monsters of the season.
class Control_SeasonMonsterDogam : public Component {
public:
    static bool HasBadge(); // a reward waits in some group
    static void ReceiveSeasonPacket(const SP_SEASON_MONSTER_COLLECTION& data);
};
