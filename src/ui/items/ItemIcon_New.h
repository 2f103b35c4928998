// The square that shows an item, a cost, a reward or a skill.
#pragma once

#include "engine/Component.h"

class ItemLiveData_New;
class _TextData_ItemInfo_New;
enum class AtlasType : int32_t;
enum class enum_ItemIcon_Type : int32_t;

class ItemIcon_New : public Component {
public:
    void Init(); // shows nothing
    // What the player owns; none empties it.
    void SetItemIcon(const std::shared_ptr<ItemLiveData_New>& liveData, enum_ItemIcon_Type iUIType);
    // An item of the table, with its step or count.
    void SetItemIcon(int _index, bool _boundType, int upOrCnt, bool IsShowInfoImage, enum_ItemIcon_Type iUIType);
    void SetSkill(int Skillindex, int upOrCnt, int UporCount);
    // Any picture with a count.
    void SetDirectly(const std::string& sprite, int64_t upOrCnt, AtlasType atlasType, int _UporCnt);
    void SetGradeBg(int _Rank);

    std::shared_ptr<ItemLiveData_New> LiveData;
    const _TextData_ItemInfo_New* itemInfo = nullptr;
    int index = 0; // of the item or the skill
    bool boundType = false;

    ItemIcon_New() : Component(Steps::None) {}
};
