// The square that shows an item, a cost, a reward or a skill.
#pragma once

#include "engine/Component.h"

enum class AtlasType : int32_t;
enum class enum_ItemIcon_Type : int32_t;

class ItemIcon_New : public Component {
public:
    // An item of the table, with its step or count.
    void SetItemIcon(int _index, bool _boundType, int upOrCnt, bool IsShowInfoImage, enum_ItemIcon_Type iUIType);
    // Any picture with a count.
    void SetDirectly(const std::string& sprite, int64_t upOrCnt, AtlasType atlasType, int _UporCnt);

    ItemIcon_New() : Component(Steps::None) {}
};
