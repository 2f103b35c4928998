// The bosses of the field. They live in groups of areas, and in each area several bosses appear in turn. What the
// server tells of the areas and of the player is kept here, too.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "engine/Math.h"
#include "protocol/Dungeons.h"

class _TextData_BossArea {
public:
    int _i32BossAreaIndex = 0;                  // the row
    int _i32GroupIndex = 0, _i32LocalIndex = 0; // the group, and the area in it, both from 1
    int _i32LocalGrade = 0;                     // how strong the boss is, in grades like those of items
    Vector2 _Vec2BossPos;                       // the tile on which the boss appears
    int _i32BossIndex = 0;                      // the NPC
    uint32_t _i32ResponeTimeTic = 0;            // milliseconds from its fall until the next boss comes
};

// Where players arrive in a group.
struct str_BossAreaeStartPointData {
    int _i32GroupIndex = 0, _i32MapIndex = 0;
    Vector2 _Vec2_StartPoint;
};

struct BossAreaUserData {
    bool _bHasTicket = false;
    uint32_t _ui32ReadyEndTime = 0; // the server time from which the player can enter again
};

// What the server has told last of a place where bosses live.
struct LiveBossArea : BossAreaInfo {
    uint32_t ReturnsAt = 0; // the server time at which the next boss comes; 0 while one is there
};

class TextData_BossArea {
public:
    bool ReadTextData(std::string_view text);
    // Keeps what the server tells about the player. ticket: other than 0 if he has one; readyTime: the milliseconds
    // until he can enter again.
    void BossArea_UserData(int ticket, uint32_t readyTime);
    // Keeps the state of an area, unless the table doesn't have it.
    void SetBossAreaInfo(const BossAreaInfo& state);
    // The row of the boss that is there; null for an unknown area, which is also logged.
    const _TextData_BossArea* BossArea_GroupBossData(const BossAreaInfo& info) const;
    // The last known state of an area; null if the server hasn't told any.
    std::shared_ptr<const LiveBossArea> TryGetLiveBossAreaInfo(int group, int local) const;
    // The row of one of an area's bosses. `place` counts them from 0. 0: there is none.
    int TryGetEach_Group_Local_ArrayNum_BossAreaIndex(int group, int local, int place) const;

    Dictionary<int, _TextData_BossArea*> m_dicTextData_BossArea; // by row
    // The numbers of the rows, by group and area, in the order in which the bosses appear.
    Dictionary<int, Dictionary<int, List<int>>> m_dicTextData_EachGroup_EachLocal_BossAreaIndex;
    Dictionary<int, str_BossAreaeStartPointData> m_dic_EachGroupStartPointData; // by group

    // --- What the server has told last
    Dictionary<int, Dictionary<int, std::shared_ptr<LiveBossArea>>>
        m_dicTextData_EachGroup_EachLocal_BossAreaInfo; // by group and area
    BossAreaUserData _bossAreaUserData;
    // Raised after the server has told of a place where bosses live; the arguments: its group and its area.
    static inline constinit Handlers<int, int> BossChanged;
};
