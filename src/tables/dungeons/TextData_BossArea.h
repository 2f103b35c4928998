// The bosses of the field: groups of areas, in each of which bosses take turns, and how they stand.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/Forward.h"

class _TextData_BossArea {
public:
    int _i32BossAreaIndex = 0, _i32GroupIndex = 0, _i32LocalIndex = 0, _i32LocalGrade = 0;
    Vector2 _Vec2BossPos; // a tile
    int _i32BossIndex = 0;
};

struct str_BossAreaeStartPointData {
    int _i32GroupIndex = 0, _i32MapIndex = 0;
    Vector2 _Vec2_StartPoint;
};

struct BossAreaUserData {
    bool _bHasTicket = false;
    uint32_t _ui32ReadyEndTime = 0; // server time
};

class TextData_BossArea {
public:
    bool ReadTextData(std::string_view text);
    void SetBossAreaInfo(const BossAreaInfo& state);
    // What the server tells of the player: 1 for a ticket, and the milliseconds until he can go there again.
    void BossArea_UserData(int ticket, uint32_t readyTime);
    // Keeps how an area stands and returns its boss; null for an unknown one.
    const _TextData_BossArea* BossArea_GroupBossData(BossAreaInfo info);
    // How that area stands; false before the server has told it.
    bool TryGetLiveBossAreaInfo(int group, int local, BossAreaInfo& info) const;
    // The row of the boss that is so many-th in an area.
    bool TryGetEach_Group_Local_ArrayNum_BossAreaIndex(int group, int local, int place, int& index) const;

    Dictionary<int, _TextData_BossArea*> m_dicTextData_BossArea;
    Dictionary<int, Dictionary<int, List<int>>> m_dicTextData_EachGroup_EachLocal_BossAreaIndex; // by group and area
    Dictionary<int, str_BossAreaeStartPointData> m_dic_EachGroupStartPointData;                  // by group
    Dictionary<int, Dictionary<int, std::shared_ptr<BossAreaInfo>>> m_dicTextData_EachGroup_EachLocal_BossAreaInfo;
    BossAreaUserData _bossAreaUserData;
};
