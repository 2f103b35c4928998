// What the character does by itself: how far it goes, what it picks up, what it dismantles.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class Clickable;
class ItemLiveData_New;
class _TextData_ItemInfo_New;
struct AutoDecompData;
enum class CharacterType : int32_t;

class AutoRules {
public:
    bool AutoMoveControl(int& Distance);
    bool AutoMoveDistanceControl(const Int3& vecCheck, CharacterType TargetType, int TargetSize);
    bool CheckAutoGetItem_RangeLimitValue(int& iDistance);
    bool ItemRange_GetCheck(const Ref<Clickable>& Clikable);
    bool ItemGetRankCheck(int rank, int baseType);
    bool ItemConsum_GetCheck(const _TextData_ItemInfo_New* info);
    bool ItemETC_GetCheck(const _TextData_ItemInfo_New* info);
    // The item book still lacks it, the player picks such things up, and has no more than `held` that could go there.
    bool IsWantedForBook(int item, int held);
    bool ItemFirst_GetCheck();
    bool CheckCanAutoDecompTarget(const std::shared_ptr<AutoDecompData>& cfg, const _TextData_ItemInfo_New* info,
                                  const std::shared_ptr<ItemLiveData_New>& liveData);
};
