// The boss areas: where each group of them begins.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

struct str_BossAreaeStartPointData {
    int _i32GroupIndex = 0, _i32MapIndex = 0;
    Vector2 _Vec2_StartPoint;
};

class TextData_BossArea {
public:
    Dictionary<int, str_BossAreaeStartPointData> m_dic_EachGroupStartPointData; // by group
};
