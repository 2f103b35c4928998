// What the character does automatically: how far it goes, which items it picks up, which it dismantles. The player
// chooses that in the settings (game/Settings.h).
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
    // --- How far the character goes from where the player last steered it, in tiles
    bool AutoMoveControl(int& Distance); // false: the player has set no limit
    // TargetType, TargetSize: of the target at vecCheck.
    bool AutoMoveDistanceControl(const Int3& vecCheck, CharacterType TargetType, int TargetSize);

    // --- What it picks up. Each function checks one kind of item and returns true for all other kinds
    int CheckAutoGetItem_RangeLimitValue(); // how far away an item may be, in tiles
    bool ItemRange_GetCheck(const Ref<Clickable>& Clikable);
    bool ItemGetRankCheck(int rank, int baseType); // for equipment: whether its rank is high enough
    bool ItemConsum_GetCheck(const _TextData_ItemInfo_New* info);
    bool ItemETC_GetCheck(const _TextData_ItemInfo_New* info);
    // Whether the item is picked up for the item book: the book still lacks it, the player has switched this on, and he
    // has no more than `held` pieces that could be registered.
    bool IsWantedForBook(int item, int held);
    bool ItemFirst_GetCheck(); // whether items are picked up before the next fight

    // --- Whether a new item is dismantled at once
    bool CheckCanAutoDecompTarget(const std::shared_ptr<AutoDecompData>& cfg, const _TextData_ItemInfo_New* info,
                                  const std::shared_ptr<ItemLiveData_New>& liveData);
};
