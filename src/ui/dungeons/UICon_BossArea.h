// The bosses of the field and where they stand.
#pragma once

#include "ui/framework/UICon.h"

class BossArea_BossMap;

class UICon_BossArea : public UICon {
public:
    Ref<BossArea_BossMap> _BossArea_BossMap;
};
