// What the character may do by itself: how far it goes, what it picks up, what it dismantles. The player sets it, see
// game/Settings.h.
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
    // --- How far it goes from where the player last steered by hand, in tiles
    bool AutoMoveControl(int& Distance); // false while the player sets no limit
    bool AutoMoveDistanceControl(const Int3& vecCheck, CharacterType TargetType, int TargetSize); // who stands there

    // --- What it picks up. Each question is about one kind of item, and passes all others
    int CheckAutoGetItem_RangeLimitValue(); // how far away
    bool ItemRange_GetCheck(const Ref<Clickable>& Clikable);
    bool ItemGetRankCheck(int rank, int baseType); // equipment of that rank
    bool ItemConsum_GetCheck(const _TextData_ItemInfo_New* info);
    bool ItemETC_GetCheck(const _TextData_ItemInfo_New* info);
    // The item book still lacks it, the player picks such things up, and has no more than `held` that could go there.
    bool IsWantedForBook(int item, int held);
    bool ItemFirst_GetCheck(); // before it goes on fighting

    // --- Whether an item that has just come is dismantled at once
    bool CheckCanAutoDecompTarget(const std::shared_ptr<AutoDecompData>& cfg, const _TextData_ItemInfo_New* info,
                                  const std::shared_ptr<ItemLiveData_New>& liveData);
};
